import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { ArenaFighterRecord } from '../arena/messages.ts';
import type { HeroPosType, KINGBATTLE_EXP } from './KingBattleConst.ts';

export interface DuelSide {
  name?: string;
  level?: number;
  icon?: number;
  wid?: number;
  vipLv?: number;
  /** Duels won and lost. */
  win?: number;
  lose?: number;
}

/** `m…` is the lord whose report it is, `d…` his rival. */
export interface DuelReportRecord {
  reportId: number;
  /** 1: won, 2: it does not count. */
  win?: number;
  /** When it was fought, in milliseconds. */
  ot?: number;
  /** Heroes, and the lords. */
  mf?: ArenaFighterRecord[];
  df?: ArenaFighterRecord[];
  mvo?: DuelSide;
  dvo?: DuelSide;
}

/** Any part of the player's season. */
export interface DuelState {
  state?: number;
  /** Segment, and the stars in it. */
  sg?: number;
  star?: number;
  /** Victories, defeats, victories in a row. */
  tw?: number;
  td?: number;
  cw?: number;
  /** Place; 0 for none. */
  r?: number;
  /** When the season ends, in milliseconds. */
  t?: number;
  /** Duels that count for rewards, and the rewards that are claimed. */
  fn?: number;
  fa?: number[];
  /** Highest segment, and those whose rewards are claimed. */
  hs?: number;
  aw?: number[];
  /** Goods on offer, those that are bought, and how often they were renewed. */
  shop?: number[];
  buy?: number[];
  rfn?: number;
  rps?: DuelReportRecord[];
  /** The rival's line-up, from position 1 on. */
  hids?: number[];
}

/** Whom a lord has picked, in that order. */
export interface PickRecord {
  aid: number;
  hid: number[];
  /** How many stand in front, and how many behind. */
  fn: number;
  bn: number;
}

export interface DraftState {
  fronts?: number[];
  backs?: number[];
  /** 1: the player's turn. */
  choice?: number;
  /** 1: all are picked. */
  end?: number;
  players?: PickRecord[];
  /** Milliseconds for this pick, and for the line-up. */
  ht?: number;
  at?: number;
}

type Gained = DuelState & { ob?: Reward[] };

declare module '#framework/net/Messages.ts' {
  interface Messages {
    KINGBATTLE_LOAD_REQ: Empty;
    KINGBATTLE_LOAD_RES: DuelState;
    KINGBATTLE_MATE_REQ: Empty;
    KINGBATTLE_MATE_RES: Empty;
    KINGBATTLE_BATTLE_INFO_PUSH: DraftState;
    KINGBATTLE_CHOICE_HERO_REQ: { hid: number; loc: HeroPosType };
    KINGBATTLE_CHOICE_HERO_RES: Empty;
    KINGBATTLE_UPDATE_PUSH: DuelState;
    KINGBATTLE_REPORT_PUSH: DuelState;
    KINGBATTLE_EXCEPTION_HANDLING_REQ: { type: KINGBATTLE_EXP };
    KINGBATTLE_EXCEPTION_HANDLING_RES: DuelState;
    KINGBATTLE_EMBATTLE_REQ: { hids: string };
    KINGBATTLE_EMBATTLE_RES: Empty;
    /** `fn`: the number of duels whose reward is claimed. */
    KINGBATTLE_GETAWAED_REQ: { fn: number };
    KINGBATTLE_GETAWAED_RES: Gained;
    /** The battle, and the id of its report. */
    KINGBATTLE_FIGHT_REPORT_PUSH: { rf?: BattleReport; rid?: number; ob?: Reward[] };
    KINGBATTLE_LOAD_REPORT_REQ: Empty;
    KINGBATTLE_LOAD_REPORT_RES: { arp?: DuelReportRecord[] };
    KINGBATTLE_SHARE_REPORT_REQ: { rid: number; channel: 1 | 2 };
    KINGBATTLE_SHARE_REPORT_RES: Empty;
    KINGBATTLE_TAKE_SEGMENT_AWARD_REQ: { segment: number };
    KINGBATTLE_TAKE_SEGMENT_AWARD_RES: Gained;
    KINGBATTLE_SHOP_BUY_REQ: { buyId: number; num: number };
    KINGBATTLE_SHOP_BUY_RES: Gained;
    KINGBATTLE_SHOP_REFRESH_REQ: Empty;
    KINGBATTLE_SHOP_REFRESH_RES: Gained;
    KINGBATTLE_BATTLE_SHOW_PUSH: DuelState;
  }
}
