import type { Reward } from '#framework/net/Messages.ts';

/** A piece of regalia. */
export interface GodsuitRecord {
  /** Row of `godsuit_base`. */
  id: number;
  uid: string;
  starLv: number;
  strLv: number;
}

/** An attribute that refining has given to a position. */
export interface RefineLine {
  /** Row of `godsuit_attach`. */
  code: number;
  /** The attribute and its value. */
  ps: Reward;
  /** `AttrType` */
  type: number;
}

/** What refining has given to a position, in the order of its slots. */
export interface RefineRecord {
  pos: number;
  polishs: RefineLine[];
}

type ByPosition<Value> = Readonly<Record<number, Value>>;

/** Every reply may bring any of these. What is left out stays as it was. */
export interface GodsuitUpdate {
  /** Uids of what is worn. */
  ws?: ByPosition<string>;
  /** What was refined and saved; and what waits to be saved or cancelled. */
  sts?: ByPosition<RefineRecord>;
  sos?: ByPosition<RefineRecord>;
  /** How many slots are open for refining. */
  nm?: ByPosition<number>;
  /** How often more room was bought. */
  num?: number;
  /** Pieces that are new or have changed. */
  gs?: GodsuitRecord[];
  ns?: GodsuitRecord[];
  /** One piece was put on: its position and its uid. */
  po?: { k: number; v: string };
  /** One position was saved, or refined. */
  st?: RefineRecord;
  os?: RefineRecord;
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    GODSUIT_LOAD_REQ: Empty;
    GODSUIT_LOAD_RES: GodsuitUpdate;
    GODSUIT_PUTON_REQ: { guid: string; pos: number };
    GODSUIT_PUTON_RES: GodsuitUpdate;
    GODSUIT_TAKEOFF_REQ: { guid: string };
    GODSUIT_TAKEOFF_RES: GodsuitUpdate;
    GODSUIT_STRENG_REQ: { uid: string };
    GODSUIT_STRENG_RES: GodsuitUpdate;
    GODSUIT_STAR_REQ: { uid: string };
    GODSUIT_STAR_RES: GodsuitUpdate;
    /** `g7,g3`, the main piece first, and the row of `godsuit_base` to be made. */
    GODSUIT_BUILD_REQ: { uids: string; tid: number };
    GODSUIT_BUILD_RES: GodsuitUpdate;
    /** `lock`: the slots that stay as they are, `1,3`. */
    GODSUIT_SUCC_REQ: { pos: number; lock: string };
    GODSUIT_SUCC_RES: GodsuitUpdate;
    GODSUIT_SAVE_REQ: { pos: number };
    GODSUIT_SAVE_RES: GodsuitUpdate;
    GODSUIT_CANCEL_REQ: { pos: number };
    GODSUIT_CANCEL_RES: GodsuitUpdate;
    GODSUIT_CAPACIYT_REQ: Empty;
    GODSUIT_CAPACIYT_RES: GodsuitUpdate;
    GODSUIT_ONEBUILD_REQ: { tid: number };
    GODSUIT_ONEBUILD_RES: GodsuitUpdate;
    GODSUIT_ONEPUTON_REQ: Empty;
    GODSUIT_ONEPUTON_RES: GodsuitUpdate;
    GODSUIT_SHARE_REQ: { uid: string; channel: number };
    GODSUIT_SHARE_RES: GodsuitUpdate;
  }
}
