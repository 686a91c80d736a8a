import { Texture } from '../pixi.ts';
import { type Colour, numberColour } from '../text/colour.ts';
import { Part, type Size } from './Part.ts';
import type { Quad } from './Quad.ts';
import { newQuad } from './spareNodes.ts';

/** A plain rectangle of one colour: lines, covers. */
export class Fill extends Part {
  declare node: Quad;

  constructor(colour: Colour = 0) {
    super(newQuad(Texture.WHITE));
    this.colour = colour;
  }

  set colour(value: Colour) {
    this.tint = numberColour(value);
  }

  protected override measureContent(): Size {
    return { width: 0, height: 0 };
  }

  protected override arranged(width: number, height: number): void {
    this.node.cover(0, 0, width, height);
  }
}
