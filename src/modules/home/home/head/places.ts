import { belowNews, besideHead } from '#common/bars/belowNews.ts';
import { isWide } from '#common/bars/isWide.ts';
import { menuInset } from '#common/bars/menuInset.ts';
import { stage } from '#engine/display/Stage.ts';

/** How the parts of the bar stand below it, and in a wide window, where they go beside it. */
export const inColumn = {
  flow: { flow: 'column', gap: 4 },
  plates: { flow: 'row', centerX: 0, left: undefined, top: undefined, bottom: 232, width: 624, height: 58 },
} as const;
export const atEdges = {
  flow: { flow: 'tile', columns: 2, gap: 18, gapY: 14 },
  plates: { flow: 'column', centerX: undefined, left: 8, bottom: undefined, width: 176, height: undefined },
} as const;

/** Height of a sign with the gap below it (the last has none), and what else than the signs of events takes height in the column. */
const [pitch, taken] = [94, belowNews + 10 + 4 * 94 - 4 + 290];
const wideTaken = besideHead + 20;
const widePitch = { city: 104, world: 124 };
/** More would cover the city. */
const most = 3;

/** How many signs there is room for besides the hubs and “All”. */
export function placesFor(inCity: boolean): number {
  if (isWide())
    return 2 * Math.floor((stage.height - wideTaken) / widePitch[inCity ? 'city' : 'world']) - (inCity ? 4 : 6);
  return Math.max(0, Math.min(most, Math.floor((stage.height - menuInset() - taken) / pitch)));
}
