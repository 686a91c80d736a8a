import { FunctionID } from '#boot/platform/FunctionID.ts';
import type { FighterRow, Figure } from '../rows.ts';

/** The battle figure of a hero or a monster in the art of the player's channel. */
export function figureOf(row: FighterRow): Figure {
  const prefix = platform.enableFunc(FunctionID.H5_HERO_MODEL) ? 'h5' : '';
  return {
    modelleft: row[`${prefix}modelleft`],
    modelright: row[`${prefix}modelright`],
    standleft: row[`${prefix}standleft`],
    standright: row[`${prefix}standright`],
    anchorx: row[`${prefix}anchorx`],
    anchory: row[`${prefix}anchory`],
  };
}
