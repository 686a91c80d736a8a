/** What the next level of something may ask for. Lists of conditions stand in this order. */
export const ConditionKind = {
  BUILDWORKING: 1,
  BUILDHIRE: 2,
  RESEARCHING: 3,
  BUILDLV: 4,
  FRONTTNOLY: 5,
  ROLELV: 6,
  RESCOST: 7,
} as const;

export type ConditionKind = (typeof ConditionKind)[keyof typeof ConditionKind];
