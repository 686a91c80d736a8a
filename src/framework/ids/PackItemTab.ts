/** What a tap on an icon of a list does. */
export const PackItemTab = {
  /** Shows what the thing is. */
  normal: 1,
  /** As `normal`, for what lies in a bag, where it can be used. */
  pack: 2,
  book: 3,
  bookPiece: 4,
  /** Nothing: the list chooses it. */
  speedItem: 5,
} as const;

export type PackItemTab = (typeof PackItemTab)[keyof typeof PackItemTab];
