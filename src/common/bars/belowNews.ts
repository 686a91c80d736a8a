import { isWide } from './isWide.ts';

/** Where the signs at both edges of the map begin: the news run between them and the head. */
export const belowNews = 183;

/** The same in a wide window, where they stand beside the head. */
export const besideHead = 24;

export const topOfSigns = (): number => (isWide() ? besideHead : belowNews);
