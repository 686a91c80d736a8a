/** Rows of the table of timed items that the client names. */
export const BuffType = {
  AvoidWar: 7,
} as const;
