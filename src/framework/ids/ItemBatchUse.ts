/** How an item is used: with a count, by going to another screen, or one at a time. */
export const ItemBatchUse = {
  enable: 1,
  skip: 2,
  unEnable: 3,
} as const;

export type ItemBatchUse = (typeof ItemBatchUse)[keyof typeof ItemBatchUse];
