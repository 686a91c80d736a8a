/** Tabs of the list of armies: the player's own, those that help him, those that come against him. */
export const WorldQueueTabType = { MINE: 1, ALLIANCE: 2, EMENY: 3 } as const;

export type WorldQueueTabType = (typeof WorldQueueTabType)[keyof typeof WorldQueueTabType];
