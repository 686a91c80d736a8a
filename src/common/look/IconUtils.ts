/** Sizes of stars. */
export const StarType = { S: 1, L: 2, SS: 3 } as const;
export type StarType = (typeof StarType)[keyof typeof StarType];

/**
 * S has no entry: it gets the little star that getStarByType falls back to, and so does a type
 * that does not exist.
 */
const stars: Readonly<Record<number, string>> = {
  [StarType.L]: 'v1_img_star_big_png',
  [StarType.SS]: 'v1_img_star_little_b_png',
};

export const IconUtils = {
  getStarByType: (type: number): string => stars[type] ?? 'v1_img_star_little_png',

  /** Picture of a star that was strengthened. */
  getStrStarByType: (type: number): string => (type === StarType.L ? 'v1_img_starred_png' : 'v1_img_starredx_png'),
};
