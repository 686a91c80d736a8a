import { stage } from '#engine/display/Stage.ts';

/** From this width on, what lies over the city and the world stands at the window's edges. */
const wide = 1100;

export const isWide = (): boolean => stage.width >= wide;

/** Two columns of signs with their names. */
const signs = 212;

/** Where the map ends for what has to be read on it: in a wide window the signs lie over its right edge. */
export const edgeOfMap = (): number => stage.width - (isWide() ? signs : 0);
