/** Kinds of goods in the shop. */
export const GoodKind = {
  RES: 1,
  SPEED: 2,
  GAIN: 3,
  OTHER: 4,
} as const;

export type GoodKind = (typeof GoodKind)[keyof typeof GoodKind];
