export interface TargetRecord {
  /** The target. */
  i: number;
  /** 1: it is reached and can be claimed; 2: it was claimed; else it is under way. */
  t?: number;
  /** Done, and needed. */
  x?: number;
  y?: number;
}

/** What is left out stays as it was. */
export interface ChapterRecord {
  /** The chapter. */
  i?: number;
  /** 1: its reward was taken. */
  t?: number;
  /** Its targets. */
  ts?: TargetRecord[];
}

export interface PlotUpdate {
  /** The open chapter. */
  c?: ChapterRecord;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    PLOT_LOAD_REQ: Empty;
    PLOT_LOAD_RES: PlotUpdate;
    /** With `o` 1 the chapter `i` has just opened. */
    PLOT_DATA_PUSH: PlotUpdate & { o?: 0 | 1; i?: number };
    PLOT_TAKE_TARGET_AWARD_REQ: { tid: number };
    PLOT_TAKE_TARGET_AWARD_RES: PlotUpdate & { ob?: Reward[] };
    PLOT_TAKE_CHAPTER_AWARD_REQ: Empty;
    /** With `o` 1 the next chapter has opened at once. */
    PLOT_TAKE_CHAPTER_AWARD_RES: PlotUpdate & { ob?: Reward[]; o?: 0 | 1 };
    /** For a target that the client completes. What comes of it is pushed. */
    PLOT_CHECK_FINISH_REQ: { plotId: number };
    PLOT_CHECK_FINISH_RES: Empty;
  }
}
