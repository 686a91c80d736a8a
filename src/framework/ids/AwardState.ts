/** How it stands with one reward. Lists of rewards are sorted by these numbers. */
export const AwardState = {
  /** Shown only to be known. */
  NO_SHOW: 0,
  CAN_GET: 1,
  /** Not reached yet, and a button leads to where it can be. */
  GO_TO: 2,
  CANNOT_GET: 3,
  HAVE_GOT: 4,
} as const;

export type AwardState = (typeof AwardState)[keyof typeof AwardState];
