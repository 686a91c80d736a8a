import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';

/** What a map draws, by the light that it takes. Whatever must be as easy to see by night as by day is in none of them. */
interface Lit {
  readonly land: readonly Part[];
  /** What stands or walks on the land. */
  readonly things: readonly Part[];
  /** What shows by day only, and what by night. */
  readonly sun?: Part;
  readonly night: Part;
  /** What the moon makes of the land, if it is mostly grass. */
  readonly moon?: number;
}

/** What a map's colours are multiplied with: by day, while the sun sets or rises, and under the moon. */
const lights = { land: [0xffffff, 0xf2d6c6, 0x688ef8], things: [0xffffff, 0xffeadd, 0xc4d0ff] } as const;

/** The sun sets in the hour before the first, and rises in that after the second. */
const [nightfall, daybreak] = [19, 5];

/** From 0 by day to 1 by night. */
function darknessAt(date: Date): number {
  const hour = date.getHours() + date.getMinutes() / 60;
  return Math.max(0, Math.min(1, Math.max(hour - nightfall + 1, daybreak + 1 - hour)));
}

function lightAt(darkness: number, [day, low, moon]: readonly [number, number, number]): number {
  const [from, to, share] = darkness < 0.5 ? [day, low, 2 * darkness] : [low, moon, 2 * darkness - 1];
  const mixed = (shift: number) => {
    const [first, last] = [(from >> shift) & 0xff, (to >> shift) & 0xff];
    return Math.round(first + share * (last - first)) << shift;
  };
  return mixed(16) | mixed(8) | mixed(0);
}

/** The light of the hour over a map, in the city as in the world. */
export class Daylight {
  constructor(private readonly lit: Lit) {}

  open(): void {
    this.update();
    App.TimerManager.doTimer(60_000, 0, this.update, this);
  }

  close(): void {
    App.TimerManager.remove(this.update, this);
  }

  private update(): void {
    const { land, things, sun, night } = this.lit;
    const darkness = darknessAt(new Date(clock.date()));
    const [day, low, moon] = lights.land;
    for (const part of land) part.tint = lightAt(darkness, [day, low, this.lit.moon ?? moon]);
    for (const part of things) part.tint = lightAt(darkness, lights.things);
    if (sun) show(sun, 1 - darkness);
    show(night, darkness);
  }
}

function show(part: Part, alpha: number): void {
  part.alpha = alpha;
  part.visible = alpha > 0;
}
