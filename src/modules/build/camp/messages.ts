import type { BuildingRecord, CityUpdate } from '../build/messages.ts';

export interface TrainingTeam {
  uuid: number;
  /** The barracks. */
  loc: number;
  /** Troops. */
  n: number;
  /** Seconds left when it was sent. */
  ft: number;
  /** 1 trains, 2 waits, 3 is ready. */
  st: 1 | 2 | 3;
}

interface Barracks {
  loc: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_TRAINING_REQ: Barracks & {
      num: number;
      /** 1 takes its time, 2 is finished at once. */
      costType: 1 | 2;
    };
    BUILD_TRAINING_RES: CityUpdate;
    BUILD_TRAINING_PUSH: CityUpdate;
    BUILD_TRAININGSPEED_REQ: Barracks & {
      /** 1 finished for coins, 2 with items, 3 with items that are bought for it. */
      t: 1 | 2 | 3;
      itemId?: number;
      num?: number;
    };
    BUILD_TRAININGSPEED_RES: Partial<BuildingRecord>;
    /** Without a team: all that are ready. */
    BUILD_GETTRAINEE_REQ: Barracks & { uuid?: number };
    BUILD_GETTRAINEE_RES: CityUpdate;
    BUILD_TRAININGFINISH_REQ: Barracks;
    BUILD_TRAININGFINISH_RES: Empty;
    BUILD_TRAINING_CANCEL_REQ: Barracks & { uuid: number };
    /** The team that is gone. */
    BUILD_TRAINING_CANCEL_RES: { rm?: number };
  }
}
