/** Tabs of the bag. */
export const PackCategory = {
  Resource: 1,
  SPEED: 2,
  EQUIP: 3,
  OTHER: 4,
  ARTIFACT: 6,
} as const;

export type PackCategory = (typeof PackCategory)[keyof typeof PackCategory];
