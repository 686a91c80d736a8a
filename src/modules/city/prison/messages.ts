import type { Pair } from '#common/cells/pairs.ts';
import type { HeroRecord } from '#modules/hero/hero/messages.ts';

interface Named {
  k?: number;
  v: string;
}

/** A hero in a prison: in the player's, or one of his own in another lord's. */
export interface CaptureVo {
  readonly id: number;
  /** Hero, level, quality. */
  hid: number;
  lv: number;
  qt: number;
  /** `CaptiveStatus` */
  st: number;
  /** His worth, by which his work and the highest ransom go. */
  sr: number;
  /** 1: there is a ransom, `rs`. */
  cr: number;
  rs?: Pair | null;
  /** The other lord: the hero's own, or his captor. */
  ava: Required<Named>;
  /** That lord's alliance. */
  lg?: Named | null;
}

/** What has changed of prisoners: whole records, or only the keys that are new. */
export type CaptureChange = Partial<CaptureVo> & Pick<CaptureVo, 'id'>;

export interface JailUpdate {
  /** Heroes in the player's prison, and his own in others. */
  cv?: CaptureChange[];
  bcv?: CaptureChange[];
  /** Ids of those who are gone, from each of the two. */
  rc?: number[];
  rbc?: number[];
  /** Seconds until the next execution order; 0 while there is room for none. */
  tnCd?: number | null;
  /** How many heroes the player has freed by force. */
  rTimes?: number | null;
}

interface OfRecord {
  id: number;
}
interface Heroes {
  /** The heroes as they are now. */
  hs?: HeroRecord[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    JAIL_LOAD_REQ: Empty;
    JAIL_LOAD_RES: JailUpdate;
    JAIL_RELEASE_REQ: OfRecord;
    JAIL_RELEASE_RES: JailUpdate;
    JAIL_EXECUTE_REQ: OfRecord;
    JAIL_EXECUTE_RES: JailUpdate;
    /** 1 puts him to work, 0 ends it. */
    JAIL_CORVEE_REQ: OfRecord & { opr: 0 | 1 };
    JAIL_CORVEE_RES: JailUpdate;
    /** 1 asks for `n` of the resource `it`, 0 drops the ransom. */
    JAIL_BLACKMAIL_REQ: OfRecord & { opr: 0 | 1; it?: number | undefined; n?: number | undefined };
    JAIL_BLACKMAIL_RES: JailUpdate;
    JAIL_PLEAD_REQ: { hid: number };
    JAIL_PLEAD_RES: Empty;
    JAIL_UPDATE_PUSH: JailUpdate;
    /** `did` is the captor, `type` a `RedeemType`. */
    JAIL_REDEMPTION_REQ: OfRecord & { did: number; type: number };
    JAIL_REDEMPTION_RES: JailUpdate;
    JAIL_HEROENDDIE_REQ: { hid: number };
    JAIL_HEROENDDIE_RES: Heroes;
    /** "20001,20008,". */
    JAIL_HEROREVIVE_REQ: { hids: string };
    JAIL_HEROREVIVE_RES: Heroes;
    JAIL_REFEXECUTION_REQ: Empty;
    JAIL_REFEXECUTION_RES: JailUpdate;
  }
}
