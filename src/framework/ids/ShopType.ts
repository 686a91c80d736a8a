/**
 * Numbers the kinds of shops, as values and as a type.
 */
export const ShopType = {
  NORMAL: 1,
  HONOR: 2,
  TIMELIMIT: 3,
} as const;

export type ShopType = (typeof ShopType)[keyof typeof ShopType];
