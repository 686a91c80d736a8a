import type { Reward } from '#framework/net/Messages.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { HeroRecord } from '#modules/hero/hero/messages.ts';
import type { ReadOp, ReportType } from './ArenaConst.ts';

/** A hero in a report. All counts are troops. */
export interface ArenaFighterRecord {
  /** Of an NPC: his monster. */
  hid?: number;
  /** Left at the end. */
  trp?: number;
  lv?: number;
  /** Quality and stars. */
  qu?: number;
  st?: number;
  /** Counts before `st`. */
  star?: number;
  kill?: number;
  lost?: number;
  cure?: number;
  /** Position, 1 to 6. */
  pos?: number;
  /** Meridians. */
  mer?: number;
}

export interface ArenaSide {
  name: string;
  level: number;
  /** Of a lord his portrait, frame and VIP level. */
  icon?: number | string;
  wid?: number;
  vipLv?: number;
  /** His place before the fight and after it. */
  br?: number;
  ar?: number;
  /** His alliance. */
  ln?: string;
  /** Of an NPC: his monster or group. */
  tarId?: number;
}

/** `a…` is the attacker, `d…` the defender. */
export interface ArenaReportRecord {
  rid?: string;
  /** 1: the attacker has won. */
  win?: number;
  /** 1: the player, or the lord whose report it is, has defended himself. */
  type?: number;
  /** Above 0: the defender is an NPC. */
  npcId?: number;
  /** When it was fought, in milliseconds. */
  ot?: number;
  read?: number;
  /** Heroes, and the lords. */
  af?: ArenaFighterRecord[];
  df?: ArenaFighterRecord[];
  ainfo?: ArenaSide;
  dinfo?: ArenaSide;
}

/** A lord, or an NPC group, who can be challenged. */
export interface ArenaOpponent {
  /** Of an NPC: his group. */
  id?: number;
  isnpc?: number;
  rank?: number;
  name?: string;
  aid?: number;
  /** Power of his line-up. */
  score?: number;
  level?: number;
  icon?: number | string;
  wid?: number;
  vipLv?: number;
  /** Heroes by position. */
  ba?: { k: number; v: HeroRecord & { addon?: { fea?: number } } }[];
}

/** Any part of the player's arena. */
export interface ArenaState {
  /** Challenges left today, and bought today. */
  c?: number;
  vc?: number;
  /** Today's score. */
  itg?: number;
  /** His place; 0 for none. */
  r?: number;
  /** Power of the line-up that defends it. */
  tsc?: number;
  rfn?: number;
  /** Seconds until the next challenge. */
  cd?: number;
  /** 0: other opponents come free. */
  rf?: number;
  /** 1: yesterday's reward for a lucky place, for the place, is claimed. */
  la?: number;
  ra?: number;
  /** His place at the last settlement. */
  yr?: number;
  /** Scores whose rewards are claimed. */
  get?: number[];
  /** Today's lucky places and their rewards. */
  lucky?: Reward[];
  myba?: { k: number; v: HeroRecord }[];
  /** Goods on offer, and those that are bought. */
  shop?: number[];
  bs?: number[];
  /** Yesterday's lucky places, who held them, and their rewards. */
  yls?: { lr: number; ln: string; li: number }[];
  /** Names by place, from the first one on. */
  ans?: string[];
  mrp?: ArenaReportRecord[];
}

interface Opponents {
  /** As in `ArenaState`. */
  r?: number;
  rf?: number;
  shows?: ArenaOpponent[];
}

/** What a challenge has brought. */
export interface ArenaFightReply extends ArenaState {
  report: BattleReport;
  rid?: string;
  /** The place before the fight and after it. */
  minfo?: { br: number; ar: number };
  /** Reward of a new best place. */
  hob?: Reward[];
}

type Gained = ArenaState & { ob?: Reward[] };

declare module '#framework/net/Messages.ts' {
  interface Messages {
    ARENA_SET_BATTLEARRAY_REQ: { hids: string };
    ARENA_SET_BATTLEARRAY_RES: ArenaState;
    ARENA_LOAD_ARENAVIEW_REQ: Empty;
    ARENA_LOAD_ARENAVIEW_RES: Opponents;
    ARENA_FIGHT_REQ: { rank: number; targeId: number; hids: string };
    ARENA_FIGHT_RES: ArenaFightReply;
    ARENA_REPOT_PUSH: ArenaReportRecord;
    ARENA_BUY_CHALLENGE_REQ: { ten: number };
    ARENA_BUY_CHALLENGE_RES: ArenaState;
    ARENA_USE_ARENAITEM_REQ: { itemId: number; num: number };
    ARENA_USE_ARENAITEM_RES: ArenaState;
    ARENA_ELIMINATE_CD_REQ: Empty;
    ARENA_ELIMINATE_CD_RES: ArenaState;
    ARENA_RESET_SHOWINFO_REQ: Empty;
    ARENA_RESET_SHOWINFO_RES: Opponents;
    ARENA_GET_INTEGRALAWARD_REQ: { itg: number };
    ARENA_GET_INTEGRALAWARD_RES: Gained;
    ARENA_GET_RANKAWARD_REQ: Empty;
    ARENA_GET_RANKAWARD_RES: Gained;
    ARENA_GET_LUCKAWARD_REQ: Empty;
    ARENA_GET_LUCKAWARD_RES: Gained;
    ARENA_LOAD_REPORT_REQ: Empty;
    /** `aread` are the ids that the player has read. */
    ARENA_LOAD_REPORT_RES: { arp?: ArenaReportRecord[]; aread?: string[] };
    ARENA_RECORD_READ_REQ: { type: ReportType; op: ReadOp; reportId: string | null };
    ARENA_RECORD_READ_RES: Empty;
    ARENA_REFRESH_SHOP_REQ: Empty;
    ARENA_REFRESH_SHOP_RES: Gained;
    ARENA_BUY_SHOP_REQ: { buyId: number; num: number };
    ARENA_BUY_SHOP_RES: Gained;
    ARENA_LOAD_REQ: Empty;
    ARENA_LOAD_RES: ArenaState;
    ARENA_LOOK_RANK_REQ: { page: number; size: number };
    ARENA_LOOK_RANK_RES: { ranks?: RankVo[] };
    ARENA_LOOK_LUCK_REQ: Empty;
    ARENA_LOOK_LUCK_RES: { luckys?: RankVo[] };
    ARENA_UPDATE_PUSH: ArenaState;
    ARENA_REPORT_SHARE_REQ: { rid: string; channel: 1 | 2; type: ReportType };
    ARENA_REPORT_SHARE_RES: Empty;
  }
}
