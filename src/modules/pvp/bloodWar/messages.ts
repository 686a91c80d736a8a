import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { ArenaFighterRecord } from '../arena/messages.ts';

export interface ChallengeReportRecord {
  rid?: number;
  win?: number;
  /** When it was fought, in milliseconds. */
  ot?: number;
  read?: number;
  /** Stars and score that it has brought. */
  star?: number;
  itl?: number;
  /** Chapter, and the stage's place within it. */
  cid?: number;
  order?: number;
  ob?: Reward[];
  /** Heroes of the player, and of the enemy. */
  af?: ArenaFighterRecord[];
  df?: ArenaFighterRecord[];
  /** The player. */
  avo?: { name: string; level: number; icon: number; wid: number; vipLv: number };
  /** The enemy's group, or his monster. */
  gid?: number;
  mid?: number;
}

/** One of a stage's line-ups. */
export interface LineupRecord {
  /** The monster who stands for all of them. */
  id: number;
  gid: number;
  /** Heroes whom the player may send. */
  hn: number;
  /** Monsters by position. */
  ms: Reward[];
  /** The monsters' wings. */
  addon?: { pos: number; fea: number }[];
}

export interface StageRecord {
  /** Row of `challenge_base`. */
  id: number;
  /** Line-ups by `FightKind`. */
  osList: Record<number, LineupRecord>;
  /** The kind whose card shows a chest. */
  treasure?: number;
  boss?: number;
}

/** How a run has ended. */
export interface Settlement {
  ob: Reward[];
  itl: number;
}

/** Any part of the player's blood war. */
export interface BloodWarState {
  /** Chapter that shows first. */
  lci?: number;
  /** Runs used today. */
  c?: number;
  /** Chapter of the run; 0 for none. */
  cp?: number;
  /** Stars of the run, those that are left, and its score. */
  ms?: number;
  s?: number;
  itl?: number;
  /** The score that counts for the ranking. */
  mitl?: number;
  close?: Settlement;
  /** Bonuses on offer. */
  shop?: number[];
  /** Bought bonuses: attributes and shares of 1. */
  adda?: Reward[];
  /** By chapter: the best stage that was cleared, and how many. */
  pass?: Reward[];
  mp?: Reward[];
  cinfo?: StageRecord;
  reports?: ChallengeReportRecord[];
  /** Rewards of a whole run. */
  ob1?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CHALLENGE_LOAD_REQ: Empty;
    CHALLENGE_LOAD_RES: BloodWarState;
    CHALLENGE_CHOOSE_REQ: { chapter: number };
    CHALLENGE_CHOOSE_RES: BloodWarState;
    CHALLENGE_FIGHT_REQ: { type: number; hids: string };
    /** `rs`: the stars that the result lights. */
    CHALLENGE_FIGHT_RES: BloodWarState & { rp: BattleReport; ob?: Reward[]; rs?: number };
    CHALLENGE_SHOP_BUY_REQ: { itemId: number };
    CHALLENGE_SHOP_BUY_RES: BloodWarState;
    CHALLENGE_SWEEP_REQ: Empty;
    CHALLENGE_SWEEP_RES: BloodWarState & { ob?: Reward[] };
    CHALLENGE_READ_REPORT_REQ: { type: number; reportId: number };
    CHALLENGE_READ_REPORT_RES: Empty;
    CHALLENGE_UPDATE_PUSH: BloodWarState;
    CHALLENGE_SHARE_REPORT_REQ: { rid: number; channel: 1 | 2 };
    CHALLENGE_SHARE_REPORT_RES: Empty;
  }
}
