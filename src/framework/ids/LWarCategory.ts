/** Attacks on and by the alliance: single ones and rallies. */
export const LWarCategory = {
  one: 1,
  more: 2,
} as const;

export type LWarCategory = (typeof LWarCategory)[keyof typeof LWarCategory];
