import type { CityUpdate } from '../build/messages.ts';

/** What the infirmary's record tells besides that of any building. */
export interface Infirmary {
  /** Wounded infantry, cavalry, archers and strategists. */
  hi: number;
  hc: number;
  har: number;
  had: number;
  /** 1 while healing runs, with the seconds that it takes and those left when it was sent. */
  hh: 0 | 1;
  ht: number;
  hft: number;
  /** Who is being healed, and who is well again, `8:100;9:20`. Both are told each time. */
  hos: string;
  hosed: string;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_HEAL_REQ: {
      /** `8:100;9:20;` */
      hos: string;
      /** 1 takes its time, 2 is finished at once. */
      costType: 1 | 2;
    };
    /** `hoss` 2: healed at once. */
    BUILD_HEAL_RES: CityUpdate & { hoss: 1 | 2 };
    BUILD_GETHEAL_REQ: Empty;
    /** How many came out. */
    BUILD_GETHEAL_RES: CityUpdate & { hosc: number };
    BUILD_HEALFINISH_REQ: Empty;
    BUILD_HEALFINISH_RES: CityUpdate;
    BUILD_HEALSPEED_REQ: {
      /** 1 finished for coins, 2 with items, 3 with items that are bought for it. */
      t: 1 | 2 | 3;
      itemId?: number;
      num?: number;
    };
    BUILD_HEALSPEED_RES: CityUpdate;
  }
}
