/**
 * Numbers the kinds of quests, as values and as a type.
 */
export const MissionType = {
  Mian: 1,
  Side: 2,
  Daily: 3,
  Achi: 4,
  Plot: 5,
} as const;

export type MissionType = (typeof MissionType)[keyof typeof MissionType];
