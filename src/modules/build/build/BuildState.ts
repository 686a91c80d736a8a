/** What is being done to a building. */
export const BuildState = { FREE: 0, CREATING: 1, UPING: 2 } as const;

export type BuildState = (typeof BuildState)[keyof typeof BuildState];
