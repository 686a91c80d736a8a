/** How it stands with one reward. */
export const AwardState = {
  /** Shown only to be known. */
  NO_SHOW: 0,
  CAN_GET: 1,
  CANNOT_GET: 2,
  HAVE_GOT: 3,
} as const;

export type AwardState = (typeof AwardState)[keyof typeof AwardState];
