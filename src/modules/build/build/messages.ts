import type { AvatarUpdate } from '#modules/avatar/profile/messages.ts';
import type { TrainingTeam } from '../camp/messages.ts';
import type { Infirmary } from '../hospital/messages.ts';

/** A building or plot. Barracks and infirmary have more to tell. */
export interface BuildingRecord extends Partial<Infirmary> {
  /** The building's id, and where it stands. */
  tid: number;
  loc: number;
  lv?: number;
  /** Level of its reform. */
  rl?: number;
  /** Barracks: teams that train or wait, teams that are ready, one team that has changed. */
  tqs?: TrainingTeam[];
  ftqs?: TrainingTeam[];
  tqvo?: TrainingTeam;
  /** Kept, but read by nobody. */
  cn?: number;
}

/** A building work. */
export interface BuildingWork {
  loc: number;
  tid: number;
  /** Seconds left when it was sent. */
  ft: number;
  /** 1 once the free speed-up was used. */
  isF: 0 | 1;
  /** 1 once the alliance was asked for help. */
  rh: 0 | 1;
  /** The builder, 1 or 2. */
  qid: number;
  /** 1 builds, 2 upgrades. */
  t: 1 | 2;
}

/** What has changed in the city; what is left out stays as it was. */
export interface CityUpdate {
  /** All buildings and plots. */
  bs?: BuildingRecord[];
  /** Places that have opened. */
  uls?: number[];
  /** One building that has changed. */
  bv?: BuildingRecord;
  /** All works, or one that has changed. */
  bqs?: BuildingWork[];
  bqVo?: BuildingWork;
  /** Seconds for which the second builder is still paid. */
  hTime?: number;
  /** Decorations with the milliseconds left, -1 for ever, and the one in use. */
  bds?: { id: number; t: number }[];
  uid?: number;
}

interface Place {
  loc: number;
}
interface Builder {
  queueId: number;
}
interface Start extends Place {
  /** 1 takes its time, 2 is finished at once for coins. */
  t: 1 | 2;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_LOAD_REQ: Empty;
    BUILD_LOAD_RES: CityUpdate;
    BUILD_PUSH: CityUpdate;
    /** A work has ended. */
    BUILD_CHANGE_PUSH: CityUpdate;
    BUILD_ONECHANGE_PUSH: CityUpdate;
    BUILD_BUILDBEGIN_REQ: Start & { tid: number };
    BUILD_BUILDBEGIN_RES: CityUpdate;
    BUILD_UPGRADEBEGIN_REQ: Start;
    BUILD_UPGRADEBEGIN_RES: CityUpdate;
    BUILD_UNBUILD_REQ: Place;
    BUILD_UNBUILD_RES: Empty;
    BUILD_ACCELERATE_REQ: Builder & {
      /** 1 free, 2 finished for coins, 3 with items, 4 with items that are bought for it. */
      t: 1 | 2 | 3 | 4;
      itemId?: number;
      num?: number;
    };
    BUILD_ACCELERATE_RES: CityUpdate;
    /** 1 with coins, 2 with the builder's contract. */
    BUILD_BUYQUEUE_REQ: { buyType: 1 | 2 };
    /** `ob`: what a lord gets for the item who has the second builder by his VIP level. */
    BUILD_BUYQUEUE_RES: CityUpdate & { readonly ob?: readonly Reward[] };
    BUILD_QUEUEFINISH_REQ: Builder;
    BUILD_QUEUEFINISH_RES: Empty;
    BUILD_REQUEST_HELP_REQ: Builder;
    BUILD_REQUEST_HELP_RES: CityUpdate;
    BUILD_SOUL_REQ: Empty;
    BUILD_SOUL_RES: AvatarUpdate;
    BUILD_BUYSOUL_REQ: { times: number };
    BUILD_BUYSOUL_RES: Empty;
    BUILD_REFORM_REQ: Place;
    BUILD_REFORM_RES: CityUpdate;
    BUILD_USE_DEC_REQ: { did: number };
    BUILD_USE_DEC_RES: CityUpdate;
    /** `time`: days, -1 for ever. */
    BUILD_ACT_USE_DEC_REQ: { did: number; time: number };
    BUILD_ACT_USE_DEC_RES: CityUpdate;
    BUILD_DEC_DUE_REQ: Empty;
    BUILD_DEC_DUE_RES: CityUpdate;
  }
}
