/** Kinds of places for training teams, in the order in which the barracks lists them. */
export const e_camp_item = {
  /** Trains. */
  ing: 1,
  /** Waits for the one before it. */
  wait: 2,
  /** Ready to be collected. */
  finish: 3,
  /** Nobody trains at the place. */
  free: 4,
  /** Opens with a higher VIP level. */
  more: 5,
} as const;

export type e_camp_item = (typeof e_camp_item)[keyof typeof e_camp_item];
