/** How it stands with an event. `isOver` of its record also asks the clock: the server may say so a moment later. */
export const ActState = {
  running: 1,
  /** It only stays for what is still to be claimed. */
  over: 2,
  /** It can be looked at, and nothing can be done in it yet. */
  announced: 3,
} as const;
export type ActState = (typeof ActState)[keyof typeof ActState];
