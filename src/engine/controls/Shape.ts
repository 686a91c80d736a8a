import { Part, type Size } from '../display/Part.ts';
import { Graphics } from '../pixi.ts';
import { type Colour, numberColour } from '../text/colour.ts';

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/**
 * Drawn lines and areas: first the outlines, then `fill` or `stroke` for all of them that have no colour yet:
 * `shape.clear().circle(50, 50, 40).fill('#000000', 0.7)`. Degrees grow clockwise, 0 points right, 270 up.
 */
export class Shape extends Part {
  declare node: Graphics;

  constructor() {
    super(new Graphics());
    // Without this a long line would be drawn by itself, where no clip holds it.
    this.node.context.batchMode = 'batch';
  }

  clear(): this {
    this.node.clear();
    this.invalidate();
    return this;
  }

  rectangle(x: number, y: number, width: number, height: number, corner = 0): this {
    if (corner > 0) this.node.roundRect(x, y, width, height, corner);
    else this.node.rect(x, y, width, height);
    return this;
  }

  circle(x: number, y: number, radius: number): this {
    this.node.circle(x, y, radius);
    return this;
  }

  /** Part of a circle's line, clockwise from one angle to the other. */
  arc(x: number, y: number, radius: number, from: number, to: number): this {
    const start = radians(from);
    this.node.moveTo(x + radius * Math.cos(start), y + radius * Math.sin(start));
    this.node.arc(x, y, radius, start, radians(to));
    return this;
  }

  /** A piece of a pie, clockwise from one angle to the other. A whole turn is a circle, none is nothing. */
  sector(x: number, y: number, radius: number, from: number, to: number): this {
    if (to - from >= 360) return this.circle(x, y, radius);
    if (to <= from) return this;
    this.node.moveTo(x, y).arc(x, y, radius, radians(from), radians(to)).closePath();
    return this;
  }

  /** Lines from point to point; `closed` joins the last with the first. */
  lines(points: readonly (readonly [x: number, y: number])[], closed = false): this {
    this.node.poly(
      points.map(([x, y]) => ({ x, y })),
      closed,
    );
    return this;
  }

  fill(colour: Colour, alpha = 1): this {
    this.node.fill({ color: numberColour(colour), alpha });
    this.invalidate();
    return this;
  }

  stroke(colour: Colour, width = 1, alpha = 1): this {
    this.node.stroke({ color: numberColour(colour), width, alpha });
    this.invalidate();
    return this;
  }

  protected override measureContent(): Size {
    const { maxX, maxY } = this.node.context.bounds;
    return { width: Math.max(0, maxX), height: Math.max(0, maxY) };
  }
}
