import type { Reward } from '#framework/net/Messages.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type {
  CentralPlainsArmyState,
  CentralPlainsCamp,
  CentralPlainsPointState,
  CentralPlainsState,
} from './CentralPlainsConst.ts';

/** Numbers by camp. */
type Counts = Readonly<Partial<Record<CentralPlainsCamp, number>>>;

/** A hero of the lord's own armies. */
export interface CentralPlainsHeroVo {
  /** The hero. */
  i: number;
  /** Stars and level. */
  s: number;
  l: number;
  /** Troops with which he came, and those that he has lost. */
  t: number;
  dt: number;
}

/** Heroes by formation position. */
export type PlainsHeroes = Readonly<Record<number, CentralPlainsHeroVo>>;

/** An army that was signed up. */
export interface SignedArmy {
  /** Its number, from 1 to 5, and its heroes. */
  i: number;
  hm?: PlainsHeroes;
  /** Its power. */
  sc?: number;
}

/** An army on the field. */
export interface PlainsArmyRecord {
  uid: string;
  /** The point where it stands. */
  p?: number;
  /** Its camp, and what it does now. */
  c?: CentralPlainsCamp;
  s?: CentralPlainsArmyState;
  /** Seconds until it arrives, or can fight again. */
  cd?: number;
  /** From one point to another. */
  path?: { k: number; v: number };
  /** Its number, from 1 to 5, and its power. */
  i?: number;
  sc?: number;
  /** Only for the lord's own. */
  hm?: PlainsHeroes;
}

export interface CentralPlainsPointVo {
  /** The point, and its state. */
  p: number;
  s: CentralPlainsPointState;
  /** The camp that holds the place. */
  c?: CentralPlainsCamp;
  /** Seconds left of its state. */
  cd?: number;
  /** Armies there. */
  cac?: Counts;
}

export interface CentralPlainsCampVo {
  /** Its score. */
  ops?: number;
  /** Armies at its base; of `ac` armies `ndac` still stand. */
  cac?: number;
  ndac?: number;
  ac?: number;
  /** Its best lord by victories, with their number. */
  k?: number;
  n?: string;
  bats?: number;
}

/** The lord who defeated most armies in the last battle. */
export interface CentralPlainsHighestKillVo {
  /** Head, VIP level, server, name, victories. */
  ico?: number;
  v?: number;
  sn?: string;
  hkn?: string;
  hk?: number;
}

/** A line of the log: a row of `match_message`, and what stands in its places. */
export interface PlainsNews {
  k: number;
  v?: (string | number)[];
}

/** A battle of the list of reports. Of neutral troops `asi` is empty, and `ai` names their army. The defender has `d…`. */
export interface PlainsReportRecord {
  asi?: string;
  asn?: string;
  /** Number of the army. */
  aidx?: number;
  /** First line of the side, name, head, frame, VIP level, troops. */
  al?: string;
  an?: string;
  ai?: number;
  aw?: number;
  av?: number;
  at?: number;
  dsi?: string;
  dsn?: string;
  didx?: number;
  dl?: string;
  dn?: string;
  di?: number;
  dw?: number;
  dv?: number;
  dt?: number;
  /** The attacker has won. */
  w?: boolean;
  rps?: ReportRecord;
}

/** What has changed; what is left out stays as it was. Times are seconds from now. */
export interface PlainsUpdate {
  /** The phase. */
  s?: CentralPlainsState;
  /** Until sign-up closes, until the battle starts, until it ends, until the field is left. */
  cd?: number;
  scd?: number;
  fcd?: number;
  ccd?: number;
  hkivo?: CentralPlainsHighestKillVo;
  /** The camp that won the last battle, and the lord's camp in it. */
  lw?: number;
  lm?: number;
  /** Lords of each camp. */
  n?: Counts;
  aivos?: SignedArmy[];
  rps?: PlainsReportRecord[];
  /** The shop: its goods, those that were bought, and how often others were picked. */
  sis?: number[];
  psm?: Record<number, number>;
  rs?: number;
  /** The lord's places in merit and in victories. */
  mr?: number;
  kr?: number;
  /** The rewards for the camp, for merit and for victories were claimed, and those of these goals. */
  itcw?: number;
  itmr?: number;
  ithkr?: number;
  rris?: number[];
  /** The lord's camp. */
  camp?: CentralPlainsCamp;
  /** What he has done: battles, break-outs, victories, points taken, merit. */
  bats?: number;
  bos?: number;
  k?: number;
  cop?: number;
  m?: number;
  /** Points, camps and armies of the battle. */
  pm?: Readonly<Record<number, CentralPlainsPointVo>>;
  cm?: Readonly<Partial<Record<CentralPlainsCamp, CentralPlainsCampVo>>>;
  as?: Readonly<Record<string, PlainsArmyRecord>>;
  /** Lines of the log, the newest first. `a`: they come before those that are known. */
  msgs?: PlainsNews[];
  a?: boolean;
}

type Gained = PlainsUpdate & { ob?: Reward[] };

declare module '#framework/net/Messages.ts' {
  interface Messages {
    PLAINS_LOAD_REQ: Empty;
    PLAINS_LOAD_RES: PlainsUpdate;
    PLAINS_BFLOAD_REQ: Empty;
    PLAINS_BFLOAD_RES: PlainsUpdate;
    /** `b` 1: the battle's news are wanted from now on. */
    PLAINS_PUSH_WINDOWS_REQ: { b: 0 | 1 };
    PLAINS_PUSH_WINDOWS_RES: PlainsUpdate;
    /** The number of the army, and its formation as "1:20001;4:20008". */
    PLAINS_SET_ARMY_REQ: { i: number; p: string };
    PLAINS_SET_ARMY_RES: PlainsUpdate;
    /** `i`: the goal. */
    PLAINS_REWARD_REQ: { i: string };
    PLAINS_REWARD_RES: Gained;
    /** `t`: 1 for the place in merit, 2 for that in victories, 3 for the victory of the camp. */
    PLAINS_TAKE_AWARD_REQ: { t: number };
    PLAINS_TAKE_AWARD_RES: Gained;
    /** `t`: 1 for the battles of the lord's armies, 2 for all. */
    PLAINS_REPORT_REQ: { t: number };
    PLAINS_REPORT_RES: PlainsUpdate;
    PLAINS_REFRESH_STORE_REQ: Empty;
    PLAINS_REFRESH_STORE_RES: PlainsUpdate;
    /** `i`: the good. */
    PLAINS_PURCHASE_REQ: { i: number };
    PLAINS_PURCHASE_RES: Gained;
    /** `i` is the army, `p` the point where it is to go. These only confirm: its new state comes with the battle. */
    PLAINS_RESURRECTION_REQ: { i: number };
    PLAINS_RESURRECTION_RES: Empty;
    PLAINS_DISPATCH_REQ: { i: number; p: number };
    PLAINS_DISPATCH_RES: Empty;
    PLAINS_BREAK_OUT_REQ: { i: number; p: number };
    PLAINS_BREAK_OUT_RES: Empty;
    PLAINS_UPDATE_PUSH: PlainsUpdate;
    PLAINS_WINDOWS_PUSH: PlainsUpdate;
  }
}
