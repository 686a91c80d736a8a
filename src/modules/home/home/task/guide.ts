import type { Part } from '#engine/display/Part.ts';

declare module '#framework/Services.ts' {
  interface NewGuideManager {
    /** Shows the step that belongs to the main quest; with `again` also if it is the current one. */
    showNewGuideByTask(again?: boolean): boolean;
    /** The player has done something, or can't. */
    resetBreakTime(): void;
    /** When he last did, in seconds, and how many later he is given a hint. */
    readonly breakTime: number;
    readonly standbyTime: number;
    /** `along`: the finger of `GuideConst` for which this one stands. */
    setFingerInUi(part: Part, vanishes: boolean, along: number): void;
  }
}

/** The finger that is on the screen. */
export interface GuideFinger {
  readonly along?: number;
  readonly parent?: object;
  destroy(): void;
}
