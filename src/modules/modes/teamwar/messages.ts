import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { HeroHead } from '#modules/hero/widgets/HeroIconBase.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';

export interface MemberRecord {
  aid: number;
  /** His name, and that of his server. */
  n: string;
  level: number;
  sname: string;
  /** Power. */
  s: number;
  /** Head, its frame, and the VIP level. */
  icon: number;
  wig: number;
  v: number;
  /** Heroes by position, from 1. */
  heros: Record<number, HeroHead>;
}

export interface TeamRecord {
  uid: number;
  /** The chapter. */
  tid: number;
  leader: number;
  /** 1: it starts when it is complete, and after a time. */
  full: number;
  time: number;
  vos: MemberRecord[];
}

/** A place in the ranking that has a reward. */
export interface PlaceRecord {
  /** The place, who holds it, and his server. */
  r: number;
  n: string;
  sname: string;
  /** 1: the lord's own; and 1 once he has taken its reward. */
  self?: number;
  claimed?: number;
}

export interface TeamReportRecord {
  rid?: number;
  win?: number;
  read?: number;
  tid?: number;
  reportMsg?: ReportRecord;
}

/** What has changed in the team war; what is left out stays as it was. */
export interface TeamwarUpdate {
  /** The lord's team. */
  vo?: TeamRecord;
  vos?: PlaceRecord[];
  /** Tries that are left, and those that were bought. */
  count?: number;
  buyCount?: number;
  /** The saved formation: "1:20005;2:20007". */
  hids?: string;
  rps?: TeamReportRecord[];
  /** Seconds until there are new tries. */
  cd?: number;
  /** A team that has changed, and one that has ended. */
  update?: TeamRecord;
  rmUid?: number;
  /** 1: the captain has removed the lord. */
  isKick?: number;
  /** A new report. */
  add?: TeamReportRecord;
}

interface ByChapter {
  tid: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    TEAMWAR_LOAD_REQ: Empty;
    TEAMWAR_LOAD_RES: TeamwarUpdate;
    TEAMWAR_REFRESH_REQ: Empty;
    TEAMWAR_REFRESH_RES: TeamwarUpdate;
    TEAMWAR_BUY_REQ: { count: number };
    TEAMWAR_BUY_RES: TeamwarUpdate;
    TEAMWAR_ARRANGE_REQ: { hids: string };
    TEAMWAR_ARRANGE_RES: TeamwarUpdate;
    TEAMWAR_CREATE_REQ: ByChapter;
    TEAMWAR_CREATE_RES: TeamwarUpdate;
    TEAMWAR_JOIN_REQ: ByChapter & { uid: number };
    TEAMWAR_JOIN_RES: TeamwarUpdate;
    TEAMWAR_FASTJOIN_REQ: ByChapter;
    TEAMWAR_FASTJOIN_RES: TeamwarUpdate;
    TEAMWAR_QUIT_REQ: Empty;
    TEAMWAR_QUIT_RES: TeamwarUpdate;
    TEAMWAR_KICK_REQ: { pid: number };
    TEAMWAR_KICK_RES: TeamwarUpdate;
    TEAMWAR_FIGHT_REQ: Empty;
    TEAMWAR_FIGHT_RES: TeamwarUpdate;
    /** A `BattleType`. */
    TEAMWAR_CHOOSE_REQ: { cid: number };
    TEAMWAR_CHOOSE_RES: TeamwarUpdate;
    TEAMWAR_DETAIL_REQ: Empty;
    TEAMWAR_DETAIL_RES: TeamwarUpdate;
    TEAMWAR_CLAIM_REQ: { rank: number };
    TEAMWAR_CLAIM_RES: TeamwarUpdate & { ob?: Reward[] };
    TEAMWAR_EMOJI_REQ: { emoji: number };
    TEAMWAR_EMOJI_RES: TeamwarUpdate;
    TEAMWAR_REPORT_REQ: Empty;
    TEAMWAR_REPORT_RES: TeamwarUpdate;
    /** Without a report: all. */
    TEAMWAR_READ_REPORT_REQ: { rid?: number };
    TEAMWAR_READ_REPORT_RES: TeamwarUpdate;
    TEAMWAR_REPORT_DETAIL_REQ: { cuid: number | string };
    TEAMWAR_REPORT_DETAIL_RES: TeamwarUpdate & { rpt: BattleReport };
    TEAMWAR_SHARE_REQ: { rid: number; channel: 1 | 2 };
    TEAMWAR_SHARE_RES: TeamwarUpdate;
    TEAMWAR_PUSH: TeamwarUpdate;
    /** `eid`: a member `k` shows the emoji `v`. */
    TEAMWAR_TEAM_PUSH: TeamwarUpdate & { eid?: Reward };
    TEAMWAR_FIGHT_PUSH: TeamwarUpdate;
  }
}
