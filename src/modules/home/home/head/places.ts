import { isWide } from '#common/bars/isWide.ts';
import { menuInset } from '#common/bars/menuInset.ts';
import { stage } from '#engine/display/Stage.ts';

/** Where the parts of the bar stand in the column, and in a wide window, where they go to its edges. */
export const inColumn = {
  signs: { flow: 'column', gap: 4, centerX: 268, right: undefined, top: 138 },
  plates: { flow: 'row', centerX: 0, left: undefined, top: undefined, bottom: 232, width: 624, height: 58 },
} as const;
export const atEdges = {
  signs: { flow: 'tile', columns: 2, gap: 18, gapY: 14, centerX: undefined, right: 8, top: 24 },
  plates: { flow: 'column', centerX: undefined, left: 8, bottom: undefined, width: 176, height: undefined },
} as const;

/** Height of a sign with the gap below it, and what else than the signs of events takes height in the column. */
const [pitch, taken] = [94, 138 + 10 + 4 * 94 + 290];
const wideTaken = 24 + 20;
const widePitch = { city: 104, world: 124 };
/** More would cover the city. */
const most = 3;

/** For so many signs besides the hubs and “All” there is room. */
export function placesFor(inCity: boolean): number {
  if (isWide())
    return 2 * Math.floor((stage.height - wideTaken) / widePitch[inCity ? 'city' : 'world']) - (inCity ? 4 : 6);
  return Math.max(0, Math.min(most, Math.floor((stage.height - menuInset() - taken) / pitch)));
}

/** Where the bars above the map end, and how high what lies below it is: over the world the shade would cover its buttons. */
const head = 128;
const foot = { city: 130, world: 290 };

/**
 * The shade behind the signs: a picture that lies on its side. It has no soft ends, so it goes from bar to bar. `height` is
 * that of the view, which begins below a notch.
 */
export function shadeOfSigns(inCity: boolean, height: number) {
  if (!isWide()) {
    const [long, wide] = [height - menuInset() - head - foot[inCity ? 'city' : 'world'], 140];
    return { alpha: 1, width: long, height: wide, centerX: 250, right: undefined, top: head + (long - wide) / 2 };
  }
  const [long, wide] = [height, 230];
  // There it covers more of the map than signs.
  return {
    alpha: 0.75,
    width: long,
    height: wide,
    centerX: undefined,
    right: (wide - long) / 2,
    top: (long - wide) / 2,
  };
}
