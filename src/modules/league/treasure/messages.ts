/** A treasure of any list. Flags are 1 or 0, times are seconds from now on. */
export interface TreasureRecord {
  /** Its row, and the treasure itself. */
  tid: number;
  tsid: number;
  /** The owner may still ask for help. */
  fh?: number;
  /** Until it is lost for want of a helper. */
  gcd?: number;
  /** Who has helped. */
  hn?: string;
  /** Until it can be taken. */
  tcd?: number;
  /** The owner: id, name, head, frame, VIP level. Of an army of the computer `id` is its group. */
  id?: number;
  isNpc?: number;
  n?: string;
  a?: number;
  w?: number;
  vipLv?: number;
}

/** What is left out stays as it was. */
export interface TreasureUpdate {
  /** Digs that are left, seconds until the next free one, and paid ones so far. */
  d?: number;
  fdcd?: number;
  dn?: number;
  /** Free refreshes that are left, paid ones so far, and seconds until the offer changes by itself. */
  fr?: number;
  cr?: number;
  arcd?: number;
  /** Helps that are left today. */
  h?: number;
  /** Pages of the list of those that wait for help, and the one that was asked for. */
  ap?: number;
  cp?: number;
  /** The offer, the player's own, those that he helps with, and those that wait for help. */
  list?: TreasureRecord[];
  mine?: TreasureRecord[];
  help?: TreasureRecord[];
  askhelp?: TreasureRecord[];
}

interface OfTreasure {
  tsid: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TREASURE_LOAD_LIST_REQ: Empty;
    TREASURE_LOAD_LIST_RES: TreasureUpdate;
    TREASURE_LOAD_MINE_REQ: Empty;
    TREASURE_LOAD_MINE_RES: TreasureUpdate;
    TREASURE_LOAD_HELP_REQ: { page: number; size: number };
    TREASURE_LOAD_HELP_RES: TreasureUpdate;
    /** 0 is free, 1 is paid. */
    TREASURE_DIG_REQ: OfTreasure & { type: number };
    TREASURE_DIG_RES: TreasureUpdate;
    TREASURE_ASK_HELP_REQ: OfTreasure;
    TREASURE_ASK_HELP_RES: TreasureUpdate;
    TREASURE_TAKE_REQ: OfTreasure;
    /** With what the player has gained, and the list that has changed. */
    TREASURE_TAKE_RES: TreasureUpdate & { o?: Reward[] };
    TREASURE_HELP_REQ: OfTreasure & { size: number };
    TREASURE_HELP_RES: TreasureUpdate;
    TREASURE_SPEEDUP_REQ: OfTreasure;
    TREASURE_SPEEDUP_RES: TreasureUpdate;
    /** 0 is free, 1 is paid, 2 comes by itself. The reply tells which it was. */
    TREASURE_REFRESH_REQ: { type: number };
    TREASURE_REFRESH_RES: TreasureUpdate & { rt?: number };
    TREASURE_UPDATE_PUSH: TreasureUpdate;
  }
}
