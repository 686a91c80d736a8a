import type { Part } from '#engine/display/Part.ts';

/** Sets a row's ground apart from its neighbours'. The pale ones still cover the painting on the silk, under the words. */
export const stripe = (ground: Part, isStrong: boolean): void => {
  ground.alpha = isStrong ? 1 : 0.55;
};
