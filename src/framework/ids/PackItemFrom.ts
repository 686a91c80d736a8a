/** Where a thing lies whose details are shown. */
export const PackItemFrom = {
  bag: 1,
  /** The store of the alliance. */
  welfare: 2,
} as const;

export type PackItemFrom = (typeof PackItemFrom)[keyof typeof PackItemFrom];
