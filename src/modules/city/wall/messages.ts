import type { Pair } from '#common/cells/pairs.ts';

/** A hero of a defending army, and the troops that he has now. */
export interface DefenderRecord {
  hid: number;
  star: number;
  lv: number;
  trp: number;
}

/** An army on the wall, the player's own or an ally's. */
export interface DefendArmyRecord {
  uid?: number;
  /** Whose it is: id, name, level, head and its frame. */
  aid?: number;
  n?: string;
  lv?: number;
  ic?: number;
  wi?: number;
  /** Its troops and its score. */
  trp?: number;
  tsc?: number;
  /** Heroes by position, 1 to 6. */
  tm?: { k: number; v: DefenderRecord }[];
  /** Heroes, and the troops with which each set out; of the player's own army only the numbers that he has chosen. */
  htrps?: Pair[];
}

/** A batch of traps. */
export interface TrapQueueRecord {
  uid?: number;
  /** `TrapType` */
  ty?: number;
  /** How many. */
  n?: number;
  /** 1 in the making, 3 ready to be fetched. */
  st?: number;
  /** Milliseconds left. */
  cd?: number;
}

/** What has changed on the wall; what is left out stays as it was. */
export interface WallUpdate {
  /** 1: armies defend the city; traps do. */
  ds?: number;
  ts?: number;
  /** `ArmyOrderType` */
  rl?: number;
  /** The server's own notes. */
  def?: unknown;
  /** Traps in stock, by kind. */
  tr?: Pair[];
  /** All batches of traps; those that have changed; those that are gone. */
  q?: TrapQueueRecord[];
  uq?: TrapQueueRecord[];
  rm?: number[];
  /** All armies, in the order in which they fight. */
  or?: { k: number; v: DefendArmyRecord }[];
}

interface Switch {
  /** 1 switches it on. */
  st: 0 | 1;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_LOAD_CASTLE_REQ: Empty;
    BUILD_LOAD_CASTLE_RES: WallUpdate;
    BUILD_DEF_SWITCH_REQ: Switch;
    BUILD_DEF_SWITCH_RES: WallUpdate;
    BUILD_TRAP_SWITCH_REQ: Switch;
    BUILD_TRAP_SWITCH_RES: WallUpdate;
    /** Kind and count; `ct` 1 takes its time, 2 is done at once for coins. */
    BUILD_PRODUCE_TRAP_REQ: { t: number; n: number; ct: 1 | 2 };
    BUILD_PRODUCE_TRAP_RES: WallUpdate;
    BUILD_TRAP_GET_REQ: { uid: number };
    BUILD_TRAP_GET_RES: WallUpdate;
    /** `n`: the batch. */
    BUILD_TRAP_PROD_CANCEL_REQ: { n: number };
    BUILD_TRAP_PROD_CANCEL_RES: WallUpdate;
    /** `t` 1 for coins; 2 with `n` speed-ups `it`; 3 with such that are bought for it. */
    BUILD_TRAP_PROD_ACC_REQ: { t: number; it?: number | undefined; n?: number | undefined };
    BUILD_TRAP_PROD_ACC_RES: WallUpdate;
    /**
     * Heroes by position, "1:20001;2:20008", and the numbers of troops that the player has chosen, "20001:500". Without heroes
     * the army leaves the wall.
     */
    BUILD_SET_DEFENDER_REQ: { hids?: string; trps?: string };
    BUILD_SET_DEFENDER_RES: WallUpdate;
    /** `or` names the armies in the player's own order: "1:312,2:407,". */
    BUILD_DEF_ORDER_REQ: { rl: number; or?: string };
    BUILD_DEF_ORDER_RES: WallUpdate;
    BUILD_TRAP_PROD_FI_REQ: Empty;
    BUILD_TRAP_PROD_FI_RES: WallUpdate;
    /** The wall hears of it with a push. */
    BUILD_GARRISON_REPATRIATE_REQ: { uid: number };
    BUILD_GARRISON_REPATRIATE_RES: Empty;
    BUILD_CASTLEWALL_UPDATE_PUSH: WallUpdate;
  }
}
