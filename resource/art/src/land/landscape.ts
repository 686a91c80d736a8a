// Puts a landscape together: things that stand are placed or scattered, and painted from far to near.
import { at, type Dice, dice, glow, ink, mix, oval, type Point, svg, tone } from '../core.ts';
import type { Climate } from './climates.ts';
import { apart, distanceTo } from './course.ts';
import { type Area, spotIn } from './ground.ts';
import type { Plant } from './trees.ts';

/**
 * The ink line round a drawing, made of strokes. `outline()` gives the same, but a filter costs as much as the whole
 * picture is large, and a landscape has hundreds of things.
 */
export function inkRound(body: string, width: number, colour = ink): string {
  const silhouette = body
    .replace(/<\w+ [^>]*opacity="[^>]*\/>/g, '')
    .replace(/ (stroke|stroke-dasharray)="[^"]*"/g, '')
    .replace(/ fill="(?!none)[^"]*"/g, '')
    .replace(/stroke-width="([\d.]+)"/g, (_, own) => `stroke-width="${(Number(own) + width * 1.6).toFixed(1)}"`);
  const pen = `fill="${colour}" stroke="${colour}" stroke-width="${(width * 2).toFixed(1)}" stroke-linejoin="round"`;
  return `<g ${pen}>${silhouette}</g>${body}`;
}

/** A finished picture of an area. Half clear shapes get clear paint, which spares the renderer a layer for each. */
export function framed([left, top, width, height]: Area, body: string): string {
  const light = body.replace(
    /(<(?:path|ellipse|circle|rect) [^>]*?) opacity="([\d.]+)"/g,
    '$1 fill-opacity="$2" stroke-opacity="$2"',
  );
  return svg(width, height, at(-left, -top, light));
}

export interface Sowing {
  /** How many spots are tried. */
  tries: number;
  plants: readonly Plant[];
  /** The least and the greatest scale. */
  sizes: readonly [number, number];
  /** Room that one needs round its foot at scale 1. */
  reach?: number;
  /** How high one is at scale 1: it may not hide what is kept clear behind it. */
  tall?: number;
  where?: (spot: Point) => boolean;
}

export class Landscape {
  readonly area: Area;
  readonly climate: Climate;
  readonly chance: Dice;
  private readonly things: { foot: Point; reach: number; body: string }[] = [];
  private readonly clear: { line: readonly Point[]; reach: number }[] = [];
  private flat = '';

  constructor(area: Area, climate: Climate, seed = 1) {
    this.area = area;
    this.climate = climate;
    this.chance = dice(seed);
  }

  /** Lays something on the ground, over what lies there. */
  lay(...bodies: string[]): void {
    this.flat += bodies.join('');
  }

  /** Takes over all that stands in another one, and its ground as `laid` makes it. */
  enclose(other: Landscape, laid: (flat: string) => string): void {
    this.lay(laid(other.flat));
    this.things.push(...other.things);
    this.clear.push(...other.clear);
  }

  /** Nothing is sown on this line or point, nor before it. */
  keepClear(line: readonly Point[], reach: number): void {
    this.clear.push({ line, reach });
  }

  /** Stands a drawing with its (0, 0) on `foot`. `reach`: half the width of its foot at scale 1. */
  stand(foot: Point, body: string, scale = 1, reach = 14): void {
    const line = mix(this.climate.needles[0], ink, 0.75);
    const wide = reach * scale;
    const shadow = tone(this.climate.turf[0], -0.4);
    if (reach) this.lay(oval(foot[0] + wide * 0.35, foot[1] + 1, wide * 1.3, wide * 0.5, shadow, 'opacity=".26"'));
    // Rims of props keep their width however near they stand.
    const fine = body.replaceAll(`${ink}" stroke-width="1.4"`, `${ink}" stroke-width="${(1.2 / scale).toFixed(1)}"`);
    this.things.push({
      foot,
      reach: wide,
      body: at(...foot, inkRound(fine, 1.15 / scale ** 0.6, line), +scale.toFixed(2)),
    });
  }

  /** Stands what brings its own ink line, or needs none: people, flames, smoke. */
  place(foot: Point, body: string, scale = 1): void {
    this.things.push({ foot, reach: 8 * scale, body: at(...foot, body, scale) });
  }

  /** Stands a building, and keeps the view of it free. */
  build(foot: Point, body: string, scale = 1, reach = 30): void {
    this.stand(foot, body, scale, reach);
    this.keepClear([foot], reach * scale * 0.9);
  }

  plant(foot: Point, plant: Plant, scale = 1, reach = 14): void {
    this.stand(foot, plant(this.climate, this.chance), scale, reach);
  }

  sow({ tries, plants, sizes, reach = 12, tall = 36, where = () => true }: Sowing): void {
    const [left, top, width, height] = this.area;
    for (let i = 0; i < tries; i++) {
      const spot = spotIn([left - 20, top, width + 40, height + tall * sizes[0]], this.chance);
      const size = this.chance.range(...sizes);
      const own = reach * size;
      if (!where(spot) || this.things.some((thing) => apart(thing.foot, spot) < (thing.reach + own) * 0.95)) continue;
      const hides = (up: number) =>
        this.clear.some(
          ({ line, reach: room }) => distanceTo(line, [spot[0], spot[1] - tall * size * up]) < room + own * (1 - up),
        );
      if (![0, 0.4, 0.8].some(hides)) this.plant(spot, this.chance.pick(plants), size, reach);
    }
  }

  /** A bank of mist among the things: it veils those behind it. */
  mist(middle: Point, wide: number, strength = 0.7): void {
    const { mist } = this.climate;
    const veil = glow([mist, 0, strength], [mist, 0.4, strength * 0.7], [mist, 0.8, 0]);
    this.things.push({
      foot: [-9999, middle[1] + wide * 0.1],
      reach: 0,
      body: oval(...middle, wide, wide * 0.24, veil),
    });
  }

  /** Everything, without a frame. */
  paint(): string {
    const inOrder = [...this.things].sort((a, b) => a.foot[1] - b.foot[1]);
    return this.flat + inOrder.map(({ body }) => body).join('');
  }

  /** The finished picture; `over` is laid on top. */
  picture(over = ''): string {
    return framed(this.area, this.paint() + over);
  }
}

/** Whether a spot lies in one of the groves that waves of this length make; `share` from 0 (none) to 1 (everywhere). */
export const inGrove = ([x, y]: Point, length: number, share = 0.5) =>
  Math.sin(x / length + 1.3) +
    Math.sin(y / (length * 0.7) + x / (length * 2.4)) +
    Math.sin((x + y * 2) / (length * 1.5)) >
  (0.5 - share) * 4;
