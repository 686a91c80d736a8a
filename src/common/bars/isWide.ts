import { stage } from '#engine/display/Stage.ts';

/** From this width on, what lies over the city and the world stands at the window's edges. */
const wide = 1100;

export const isWide = (): boolean => stage.width >= wide;
