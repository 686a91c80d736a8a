import type { Reward } from '#framework/net/Messages.ts';

/** A pair of wings. Except for `w`, what is left out stays as it was. */
export interface WingRecord {
  /** Its row in `feather_base`, and its own id. */
  i: number;
  u?: string;
  /** The hero who wears it; 0 or absent in the depot. */
  w?: number;
  star?: number;
  /** The uids of its souls; in a link of the chat their whole records. */
  sids?: (string | SoulRecord)[];
  /** Combat strength. */
  stre?: number;
  /** Its skill, of `skill_artifact`. */
  sks?: number;
  /** Keys of `feather_attr` with their values. */
  atbs?: Reward[];
}

/** A soul. Except for `fid`, what is left out stays as it was. */
export interface SoulRecord {
  /** Its row in `feather_soul`, and its own id. */
  i: number;
  u?: string;
  /** The wings in which it sits, and the socket; no `fid` in the depot. */
  fid?: string;
  pos?: number;
  /** Its level, and the experience towards the next one. */
  sl?: number;
  exp?: number;
  /** Experience that it gives to another soul. */
  sExp?: number;
}

/** What every reply may tell. What is left out stays as it was. */
export interface FeatherUpdate {
  /** Milliseconds until the next fragment grows. */
  cd?: number;
  /** Fragments held. */
  num?: number;
  /** Appraisals until the next free high summon, and how many of those the lord has. */
  idNum?: number;
  free?: number;
  /** Low and high summons used today. */
  num1?: number;
  num2?: number;
  /** Items gained, and what an appraisal has found. */
  ob?: Reward[];
  vo?: (WingRecord | SoulRecord)[];
  /** Wings and souls that are new or have changed. */
  fs?: WingRecord[];
  ss?: SoulRecord[];
}

/** `uid` alone takes wings or a soul off; `hid` gives wings to a hero; `fuid` and `pos` fit a soul into wings. */
export interface Wearing {
  uid: string;
  hid?: number;
  fuid?: string;
  pos?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    FEATHER_LOAD_REQ: Empty;
    FEATHER_LOAD_RES: FeatherUpdate;
    FEATHER_GENERATE_REQ: Empty;
    FEATHER_GENERATE_RES: FeatherUpdate;
    /** `type`: true for low summons. */
    FEATHER_BUY_REQ: { type: boolean; num: number };
    FEATHER_BUY_RES: FeatherUpdate;
    /** `type`: true for one fragment, false for up to ten. */
    FEATHER_IDENTIFY_REQ: { type: boolean };
    /** With `free` only if this appraisal has won a free summon. */
    FEATHER_IDENTIFY_RES: FeatherUpdate;
    FEATHER_WEAR_REQ: Wearing;
    FEATHER_WEAR_RES: FeatherUpdate;
    /** "w1;w2;" */
    FEATHER_RESLOVED_REQ: { uid: string };
    FEATHER_RESLOVED_RES: FeatherUpdate;
    /** `items` as "32121:2;", `sids` as "s1,s2,". */
    FEATHER_SOUL_UPGRADE_REQ: { uid: string; items: string; sids: string };
    /** `str`: the result was critical. */
    FEATHER_SOUL_UPGRADE_RES: FeatherUpdate & { str?: boolean };
    FEATHER_SHARE_REQ: { uid: string; channel: number };
    FEATHER_SHARS_RES: Empty;
    FEATHER_UPDATE_PUSH: FeatherUpdate;
  }
}
