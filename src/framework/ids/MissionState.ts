/** How far a quest or a chest of the daily quests is. Lists show them in this order. */
export const MissionState = { CanGet: 1, NotFinish: 2, HavedGet: 3 } as const;

export type MissionState = (typeof MissionState)[keyof typeof MissionState];
