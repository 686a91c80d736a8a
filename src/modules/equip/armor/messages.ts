/** A formation chart. */
export interface ArmorRecord {
  /** Row of `armor_base`. */
  i: number;
  /** Its own id. */
  u: string;
  /** Its level, and its experience towards the next. */
  sl: number;
  exp: number;
  qua: number;
}

/** The charts at one position of the formation: `k` is the slot, `v` the chart's uid. */
export interface AmrPosData {
  pos: number;
  locs: { k: number; v: string }[];
}

/** What is left out stays as it was; what is there replaces all of its kind. */
export interface ArmorState {
  /** The charts, and where they are in the formation. */
  as?: ArmorRecord[] | Record<string, ArmorRecord>;
  onds?: AmrPosData[];
  /** How often more room was bought. */
  cap?: number;
  /** Kept, but read by nobody. */
  locs?: number;
  str?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ARMOR_LOAD_REQ: Empty;
    ARMOR_LOAD_RES: ArmorState;
    ARMOR_UPCAPACITY_REQ: Empty;
    ARMOR_UPCAPACITY_RES: ArmorState;
    /** Without a slot: all of the position. */
    ARMOR_TAKE_OFF_REQ: { pos: number; loc?: number };
    ARMOR_TAKE_OFF_RES: ArmorState;
    ARMOR_PUT_ON_REQ: { pos: number; loc: number; uid: string };
    ARMOR_PUT_ON_RES: ArmorState;
    ARMOR_PUT_ONAll_REQ: { pos: number };
    ARMOR_PUT_ONAll_RES: ArmorState;
    ARMOR_MOVE_REQ: { pos1: number; pos2: number };
    ARMOR_MOVE_RES: ArmorState;
    /** The materials: `30101:2;30105:1;` and `c7,c9,`. */
    ARMOR_INTENSIFY_REQ: { uid: string; iparam: string; aparam: string };
    /** `str` 1: critical. */
    ARMOR_INTENSIFY_RES: { as?: Pick<ArmorRecord, 'u' | 'sl' | 'exp'>[]; str?: number };
    ARMOR_SHARE_REQ: { uid: string; channel: number };
    ARMOR_SHARE_RES: Empty;
  }
}
