import type { Reward } from '#framework/net/Messages.ts';
import type { FightReply } from '#modules/modes/campaign/messages.ts';
import type { Crew } from './ShipConst.ts';

/** A monster of a crew, with what else the server says of it. */
export interface MosRecord {
  bid: number;
  pos?: number;
}

/** A crew of pirates. */
export interface PirateRecord {
  id?: number;
  /** Its group of monsters. */
  mod?: number;
  /** 1: beaten. */
  bt?: number;
  /** 1 to 3: how strong it is for its group. */
  rk?: number;
  mst?: MosRecord[];
  /** Wings by position. */
  addon?: { pos: number; fea: number }[];
}

/** The ship at the wharf. What is left out stays as it was, save `all`. */
export interface ShipRecord {
  /** 0 coming, 1 docked, 2 gone. */
  st?: number;
  /** 1 a merchant's, 2 pirates'. */
  ty?: number;
  /** Its cargo. */
  dob?: Reward[];
  /** The crews of a pirate ship. */
  pv?: PirateRecord[];
  /** When it arrives, or leaves: the server's time in milliseconds. */
  t?: number;
  /** All crews are beaten. */
  all?: boolean;
  /** What every crew may leave behind. */
  toShow?: number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    SHIP_LOAD_REQ: Empty;
    SHIP_LOAD_RES: ShipRecord;
    SHIP_UPDATE_PUSH: ShipRecord;
    SHIP_GET_WARD_REQ: Empty;
    SHIP_GET_WARD_RES: ShipRecord & { ob?: Reward[] };
    SHIP_ATK_PIRATE_REQ: Crew;
    /** `rm` is the crew that was fought. */
    SHIP_ATK_PIRATE_RES: ShipRecord & FightReply & { rm: number };
  }
}
