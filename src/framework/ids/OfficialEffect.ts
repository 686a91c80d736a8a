/** Groups of offices whose bonus other modules ask for. */
export const OfficialEffect = {
  INFANTRY: 1,
  SOWAR: 2,
  ARCHER: 3,
  ADVISER: 4,
  CURE: 5,
  TNOLY: 6,
} as const;

export type OfficialEffect = (typeof OfficialEffect)[keyof typeof OfficialEffect];
