import { stage } from '#engine/display/Stage.ts';

/** From this width on, what lies over the city and the world stands at the window's edges. */
const wide = 1100;

export const isWide = (): boolean => stage.width >= wide;

/** A column of signs with their names, and the two of a wide window. */
const signs = { one: 106, two: 212 };

/** Where the map of the city ends for what has to be read on it: the signs lie over its right edge. */
export const edgeOfMap = (): number => stage.width - (isWide() ? signs.two : signs.one);
