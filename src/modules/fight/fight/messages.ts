import type { FightAct, SkillEffectType } from './FightConst.ts';

/** A hero or monster with its troops, as it stands when the battle begins. */
export interface ReportUnit {
  /** 1 to 6, within its army. */
  pos: number;
  /** A hero, or with `npc` 1 a monster. */
  hid: number;
  npc?: number;
  /** Troops: its hit points, and their maximum. */
  trp: number;
  lvl?: number;
  star?: number;
  /** Quality. */
  qua?: number;
  /** What it wears: wings and an artifact. */
  addon?: { fea?: number; atf?: number };
  /** Meridians opened. */
  merd?: number;
}

/** One event of a battle. */
export interface ReportAct {
  /** When it is due, in ms from the start. */
  t: number;
  /** What happens. */
  a: FightAct;
  /** Slot of the unit that acts or suffers: 1 to 6 attack, 7 to 12 defend. */
  p: number;
  /** The skill, and by the id of each of its parts the slots that this part reaches. */
  s?: number;
  st?: Record<string, number[]>;
  /** Troops lost and regained. */
  d?: number;
  c?: number;
  /** 1: dodged, blocked, critical. */
  dod?: number;
  bok?: number;
  crt?: number;
  /** An effect, the table in which it stands, and 1 if it took hold. */
  e?: number;
  per?: SkillEffectType;
  es?: number;
  /** Effects that end. */
  clr?: number[];
  /** The unit's anger after the act. */
  n?: number;
  /** From now on, in ms: the time between two attacks of the unit, and its wind-up. */
  x?: number;
  y?: number;
}

/** A whole battle, as the server has fought it. Keys that begin with o are the attacker's, with d the defender's. */
export interface BattleReport {
  /** `FightType` */
  t?: number;
  /** Time limit in ms. */
  top?: number;
  /** Ids, names, heads (of the lords' icon table, or a picture) and levels of the lords. */
  oi?: number;
  di?: number;
  on?: string;
  dn?: string;
  oh?: string | number;
  dh?: string | number;
  ol?: number;
  dl?: number;
  /** Picture of the ground. */
  bs?: string;
  log?: string;
  /** 1: the attacker has won. */
  w?: number;
  ous?: ReportUnit[];
  dus?: ReportUnit[];
  /** In the order of their times. */
  acts?: ReportAct[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** For developers: a battle of two armies, each written as `position:hero;position:hero`. */
    GET_RPT_REQ: { as: string; ds: string };
    GET_RPT_RES: { rpt: BattleReport };
  }
}
