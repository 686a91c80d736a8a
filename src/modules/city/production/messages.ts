import type { Reward } from '#framework/net/Messages.ts';

/** What a queue of the workshop makes. */
export interface ProductionTaskVo {
  id: number;
  /** Row of `production_base`. */
  tid: number;
  num: number;
  /** Seconds left; 0 when it is finished, −1 while it waits for its turn. */
  cd: number;
}

export interface ProductionUpdate {
  /** What the queues make. */
  ts?: ProductionTaskVo[];
  /** Rows of `production_shop`: on offer, and bought. */
  shop?: number[];
  bi?: number[];
  /** Refreshes by category of the shop. */
  sr?: Readonly<Record<number, number>>;
  /** The very pieces of gear that are on offer, by the rows of the shop. */
  equips?: Readonly<Record<number, object>>;
}

interface Gained {
  ob?: Reward[];
}
/** Without `ts` the queues are empty. */
type AllQueues = Gained & { ts?: ProductionTaskVo[] };

declare module '#framework/net/Messages.ts' {
  interface Messages {
    PRODUCTION_LOAD_REQ: Empty;
    PRODUCTION_LOAD_RES: ProductionUpdate;
    PRODUCTION_UPDATE_PUSH: ProductionUpdate;
    PRODUCTION_PRODUCT_REQ: { pid: number; num: number };
    /** `ts`: only the new one. */
    PRODUCTION_PRODUCT_RES: { ts?: ProductionTaskVo[] };
    /** `uuid`: the queue. */
    PRODUCTION_FINISH_REQ: { uuid: number };
    PRODUCTION_FINISH_RES: AllQueues;
    PRODUCTION_ONEKEY_GETAWARD_REQ: Empty;
    PRODUCTION_ONEKEY_GETAWARD_RES: AllQueues;
    PRODUCTION_CANCEL_REQ: { uuid: number };
    PRODUCTION_CANCEL_RES: AllQueues;
    /** 1: for coins; 2: with items; 3: with items that are bought for it. */
    PRODUCTION_SPEED_REQ: { uuid: number; type: number; itemId?: number; num?: number };
    PRODUCTION_SPEED_RES: { ts?: ProductionTaskVo[] };
    /** `itemId`: the row of the shop. */
    PRODUCTION_SHOP_BUY_REQ: { itemId: number };
    PRODUCTION_SHOP_BUY_RES: Gained & { bi?: number[] };
    PRODUCTION_SHOP_REFRESH_REQ: { type: number };
    PRODUCTION_SHOP_REFRESH_RES: ProductionUpdate;
    /** Pieces as `e7;e9;`, items as `30101:2;30105:1;`: in `ids` for the category of items, else in `ids2`. */
    PRODUCTION_DECOMPOSE_REQ: { type: number; ids: string; ids2?: string };
    PRODUCTION_DECOMPOSE_RES: Gained;
    PRODUCTION_DECOMPOSE_QUALITY_REQ: { type: number; qualitys: string };
    PRODUCTION_DECOMPOSE_QUALITY_RES: Gained;
  }
}
