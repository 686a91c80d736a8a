/** What has changed in research; what is left out stays as it was. */
export interface ResearchUpdate {
  /** Row of the level that is being studied, 0 for none, and the seconds left when it was sent. */
  ns?: number;
  cd?: number;
  /** 1 while the study can be shortened for free. */
  free?: 0 | 1;
  /** 1 once the alliance was asked for help. */
  rh?: 0 | 1;
  /** Studies with the row of the level reached. */
  sciences?: { id: number; tid: number }[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SCIENCE_LOAD_REQ: Empty;
    SCIENCE_LOAD_RES: ResearchUpdate;
    SCIENCE_UP_REQ: {
      /** Row of the next level. */
      scienceId: number;
      /** 1 takes its time, 2 is finished at once for coins. */
      type: 1 | 2;
    };
    SCIENCE_UP_RES: ResearchUpdate;
    SCIENCE_OPERATE_REQ: {
      /** 1 shortened for free, 2 its time is up, 3 finished for coins, 4 with items, 5 with items that are bought for it. */
      type: 1 | 2 | 3 | 4 | 5;
      itemId?: number;
      num?: number;
    };
    SCIENCE_OPERATE_RES: ResearchUpdate;
    SCIENCE_REQUEST_HELP_REQ: Empty;
    SCIENCE_REQUEST_HELP_RES: ResearchUpdate;
    SCIENCE_UPDATE_PUSH: ResearchUpdate;
  }
}
