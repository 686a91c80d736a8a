import type { Reward } from '#framework/net/Messages.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { WarRecord } from '#modules/world/world/records/wire.ts';
import type { LeagueManageType } from './LeagueEnums.ts';
import type * as Wire from './records/wire.ts';

/** What has changed of the player's alliance, and of the lists that its screens show. */
export interface LeagueUpdate {
  /** The alliance itself. */
  vo?: Wire.LeagueRecord;
  /** Alliances that can be joined. */
  lvo?: Wire.LeagueRecord[];
  event?: Wire.NewsRecord[];
  mvo?: Wire.MemberRecord[];
  /** Lords who have applied, and who can be invited. */
  as?: Wire.ApplicantRecord[];
  is?: Wire.ApplicantRecord[];
}

export interface ScienceUpdate {
  /** The highest open stage. */
  s?: number;
  /** Sciences: all of them, and those that have changed. */
  ss?: Wire.ScienceRecord[];
  us?: Wire.ScienceRecord[];
  /** Chances to donate, seconds until the next one, and donations of gold today. */
  d?: number;
  rcd?: number;
  gd?: number;
  /** By how much the last donation was multiplied. */
  c?: number;
  /** What it has brought. */
  o?: Reward[];
}

export interface HelpUpdate {
  helps?: Wire.HelpCallRecord[];
  /** 1 if the player can help somebody. */
  h?: number;
}

export interface ArenaUpdate {
  /** All defenders, one that has changed, one who is gone. */
  cs?: Wire.CastRecord[];
  up?: Wire.CastRecord;
  rm?: number;
  /** Fights of the alliance and of the player, a new one, and those that are dropped of either list. */
  lr?: Wire.ArenaFightRecord[];
  mr?: Wire.ArenaFightRecord[];
  nl?: Wire.ArenaFightRecord;
  rl?: number[];
  rlm?: number[];
  /** The team of the defender who was looked at. */
  ft?: Wire.CastHeroRecord[];
  /** The player's own team: heroes from position 1 on, and their troops at the same places. */
  tm?: number[];
  tmt?: number[];
}

export interface LeagueShopUpdate {
  /** How often goods were bought: by the player, by the alliance. */
  pab?: Reward[];
  cab?: Reward[];
  /** Present if there are new goods. */
  lst?: number;
}

export interface LeagueMarks {
  /** 1 if a treasure that the player found himself can be taken. */
  myTre?: number;
  /** 1 if a treasure that he has helped to dig up can be taken. */
  hpTre?: number;
  /** Seconds until he can take the next one that he has helped to dig up. */
  minHpCD?: number;
  /** 1 if there is welfare to allot. */
  wf?: number;
}

/** A member's share of the depot. */
export interface DepotShareRecord {
  aid: number;
  name?: string;
  lv?: number;
  /** Head and frame. */
  ic?: number;
  wid?: number;
  vipLv?: number;
  /** What he has stored. */
  rs?: Reward[];
}

export interface DepotUpdate {
  mrs?: DepotShareRecord[];
  /** What the player has stored today, and in all. */
  mdr?: number;
  tdr?: number;
}

/** An invitation. `mid` is its mail. */
export interface Invitation {
  id: number;
  /** Name, totem and flag of the alliance. */
  nm: string;
  tt: number;
  fg: number;
  /** Read by nobody. */
  da?: Reward | { k: number; v: string };
  mid?: number;
}

/** A mine of the world where members gather. */
export interface MemberMine {
  mTid: number;
  point?: { x: number; y: number };
  people: number;
  hasSelf?: number;
  buff?: number;
}

interface OfLeague {
  lid: number;
}
interface OfLord {
  aid: number;
}
interface AtBuilding {
  leagueId: number;
  buildId: number;
}
/** Heroes by position, 0 for an empty one; and the troops of those who stand, from `ft1` on. */
type Team = { [Key in `f${1 | 2 | 3 | 4 | 5 | 6}`]: number } & { [Key in `ft${1 | 2 | 3 | 4 | 5 | 6}`]?: number };

declare module '#framework/net/Messages.ts' {
  interface Messages {
    /** Name, flag, totem, declaration. */
    LEAGUE_FOUND_REQ: { nm: string; fl: number; tt: number; ww: string };
    LEAGUE_FOUND_RES: LeagueUpdate;
    LEAGUE_JOIN_APPLY_REQ: OfLeague;
    /** 1 if the player has become a member, 0 if he has to wait for an answer. */
    LEAGUE_JOIN_APPLY_RES: { st: number; id: number };
    LEAGUE_QUICK_JOIN_REQ: Empty;
    LEAGUE_QUICK_JOIN_RES: Empty;
    LEAGUE_QUIT_REQ: Empty;
    LEAGUE_QUIT_RES: Empty;
    LEAGUE_LOAD_REQ: Empty;
    LEAGUE_LOAD_RES: LeagueUpdate;
    LEAGUE_LOAD_LIST_REQ: Empty;
    LEAGUE_LOAD_LIST_RES: LeagueUpdate;
    LEAGUE_LOAD_MEMBER_REQ: Empty;
    LEAGUE_LOAD_MEMBER_RES: LeagueUpdate;
    LEAGUE_MASTER_IMPEACH_REQ: Empty;
    LEAGUE_MASTER_IMPEACH_RES: Empty;
    LEAGUE_MEMBER_BANISH_REQ: OfLord;
    LEAGUE_MEMBER_BANISH_RES: Empty;
    /** `of`: the new job, a `LeagueJobId`. */
    LEAGUE_OFFICE_APPOINT_REQ: OfLord & { of: number };
    LEAGUE_OFFICE_APPOINT_RES: LeagueUpdate;
    LEAGUE_VIEW_REQ: OfLeague;
    LEAGUE_VIEW_RES: { vo: Wire.LeagueRecord };
    /** The system has opened for the player. */
    LEAGUE_OPEN_PUSH: Empty;
    LEAGUE_INFO_UPDATE_PUSH: LeagueUpdate;
    /** With the id of a member who has left. */
    LEAGUE_MEMBER_UPDATE_PUSH: { mvo?: Wire.MemberRecord[]; rm?: number };
    /** What was decided about the player. `da`: the alliance that has expelled him, and its name. */
    LEAGUE_JOIN_KICK_PUSH: { st: LeagueManageType; da?: { k: number; v: string } };

    LEAGUE_APPLIES_LOAD_REQ: OfLeague;
    LEAGUE_APPLIES_LOAD_RES: LeagueUpdate;
    LEAGUE_APPLIES_UPDATE_PUSH: LeagueUpdate;
    LEAGUE_DEAL_APPLY_REQ: OfLord & { opr: number };
    LEAGUE_DEAL_APPLY_RES: LeagueUpdate;
    LEAGUE_CLEAR_APPLIES_REQ: Empty;
    LEAGUE_CLEAR_APPLIES_RES: Empty;
    LEAGUE_LOAD_MATCH_AVA_REQ: Partial<OfLeague>;
    LEAGUE_LOAD_MATCH_AVA_RES: LeagueUpdate;
    LEAGUE_INVITE_REQ: OfLord;
    LEAGUE_INVITE_RES: Empty;
    LEAGUE_INVITE_ALL_REQ: { aids: string };
    LEAGUE_INVITE_ALL_RES: LeagueUpdate;
    /** `st` is always `Invitation`. */
    LEAGUE_INVITE_PUSH: Invitation & { st: LeagueManageType };
    LEAGUE_REPLY_INVITE_REQ: OfLeague & { opt: number; mailId?: number };
    LEAGUE_REPLY_INVITE_RES: Empty;
    LOOK_LEAGUE_INVITE_REQ: { leagueId: number };
    /** The alliance, and who invites: his name, head and frame. */
    LOOK_LEAGUE_INVITE_RES: {
      vo: Wire.LeagueRecord;
      inviter: { name: string; ic: number | string; wi: number | string };
    };
    LOOK_LEAGUE_BASEMSG_REQ: { leagueId: number };
    LOOK_LEAGUE_BASEMSG_RES: { vo: Wire.LeagueRecord };
    /** The declaration, and who may join: `ac` 1 by approval, 2 anybody; from this level and this power on. */
    LEAGUE_OPTION_REQ: { ww: string; ac: number; lv: number; sc: number };
    LEAGUE_OPTION_RES: Empty;

    /** The new name. */
    LEAGUE_RENAME_REQ: { nm: string };
    LEAGUE_RENAME_RES: Empty;
    /** The notice for members. */
    LEAGUE_SET_NOTICE_REQ: { nt: string };
    LEAGUE_SET_NOTICE_RES: Empty;
    /** Flag and totem. */
    LEAGUE_FLAG_MODIFY_REQ: { fg: number; tt: number };
    LEAGUE_FLAG_MODIFY_RES: Empty;
    LEAGUE_EMAIL_SEND_REQ: { title: string; content: string };
    /** How many were sent today. */
    LEAGUE_EMAIL_SEND_RES: { dm: number };
    LEAGUE_LOAD_LOGS_REQ: Empty;
    LEAGUE_LOAD_LOGS_RES: { vo?: Wire.LogRecord[] };

    LEAGUE_SCIENCE_LOAD_REQ: Empty;
    LEAGUE_SCIENCE_LOAD_RES: ScienceUpdate;
    LEAGUE_SCIENCE_DONATE_REQ: { sid: number; type: number };
    LEAGUE_SCIENCE_DONATE_RES: ScienceUpdate;
    LEAGUE_SCIENCE_RECOVERDNT_REQ: Empty;
    LEAGUE_SCIENCE_RECOVERDNT_RES: ScienceUpdate;
    LEAGUE_SCIENCE_RECOMMD_REQ: { sid: number; opt: number };
    LEAGUE_SCIENCE_RECOMMD_RES: ScienceUpdate;
    LEAGUE_SCIENCE_UPDATE_PUSH: ScienceUpdate;

    /** `op` 1 helps with the call `helpId`, 2 with all. `type` is always 1. */
    LEAGUE_GIVE_ASSISTANCE_REQ: { op: number; type: number; helpId?: number };
    LEAGUE_GIVE_ASSISTANCE_RES: HelpUpdate;
    LEAGUE_LOAD_HELP_INFO_REQ: Empty;
    LEAGUE_LOAD_HELP_INFO_RES: HelpUpdate;
    LEAGUE_CHECK_HELP_INFO_REQ: Empty;
    LEAGUE_CHECK_HELP_INFO_RES: HelpUpdate;
    LEAGUE_HELP_INFO_PUSH: HelpUpdate;
    /** Somebody has helped the player. */
    LEAGUE_GET_HELP_PUSH: HelpUpdate;

    LEAGUE_SHOP_LOAD_REQ: Empty;
    LEAGUE_SHOP_LOAD_RES: LeagueShopUpdate;
    LEAGUE_SHOP_BUY_REQ: { id: number; type: number };
    LEAGUE_SHOP_BUY_RES: LeagueShopUpdate & { ob?: Reward[] };
    LEAGUE_SHOP_UPDATE_PUSH: LeagueShopUpdate;

    LEAGUE_LOAD_CAST_REQ: Empty;
    LEAGUE_LOAD_CAST_RES: ArenaUpdate;
    LEAGUE_SET_CAST_REQ: Team;
    LEAGUE_SET_CAST_RES: ArenaUpdate;
    LEAGUE_PROVOKE_REQ: Empty;
    LEAGUE_PROVOKE_RES: ArenaUpdate;
    LEAGUE_VIEW_CAST_REQ: { did: number };
    LEAGUE_VIEW_CAST_RES: ArenaUpdate;
    LEAGUE_ARENA_FIGHT_REQ: Team & { did: number };
    /** The battle, to be played. */
    LEAGUE_ARENA_FIGHT_RES: { rf: BattleReport };
    LEAGUE_LOAD_REPORT_REQ: Empty;
    LEAGUE_LOAD_REPORT_RES: ArenaUpdate;
    LEAGUE_VIEW_REPORT_REQ: { uid: number };
    /** The report, and its battle. */
    LEAGUE_VIEW_REPORT_RES: ArenaUpdate & { msg: ReportRecord; rf: BattleReport };
    /** With the channel of the chat: 1 the world, 2 the alliance. */
    LEAGUE_SHARE_REPORT_REQ: { uid: number | string; ch: number };
    LEAGUE_SHARE_REPORT_RES: Empty;
    LEAGUE_CAST_UPDATE_PUSH: ArenaUpdate;
    LEAGUE_REPORT_UPDATE_PUSH: ArenaUpdate;

    LEAGUE_GET_RESOURCE_REQ: { id: number };
    /** `rs`: the shared resources, `gr`: what the player has had of them. */
    LEAGUE_GET_RESOURCE_RES: { ob?: Reward[]; rs?: Reward[]; gr?: Reward[] };
    /** As above. */
    LEAGUE_RESOURCE_UPDATE_PUSH: { rs?: Reward[]; gr?: Reward[] };
    /** The activity's points and level, and the tasks that have counted for it. */
    LEAGUE_ACTIVE_UPDATE_PUSH: { ac?: number; alv?: number; up?: Wire.TaskCount[] };
    LEAGUE_MINE_REQ: Empty;
    LEAGUE_MINE_RES: { vo?: MemberMine[] };

    LEAGUE_LOAD_WARS_REQ: Empty;
    LEAGUE_LOAD_WARS_RES: { wars?: WarRecord[] };
    /** All wars, as with the reply. */
    LEAGUE_WAR_UPDATE_PUSH: { wars?: WarRecord[] };
    /** 1: the screen of the wars is open from now on. */
    LEAGUE_WAR_WIN_REQ: { st: number };
    LEAGUE_WAR_WIN_RES: Empty;
    /** The tab (`CityWarType`), and 1 if it has something new. */
    LEAGUE_WAR_RED_PUSH: { t: number; r: number };

    LEAGUE_LOAD_BUILD_REQ: Empty;
    LEAGUE_LOAD_BUILD_RES: { builds?: Wire.BuildingRecord[] };
    LEAGUE_BUILD_UPDATE_PUSH: { builds?: Wire.BuildingRecord[] };
    LEAGUE_PLACE_BUILD_REQ: { x: number; y: number; tid: number; type: number };
    LEAGUE_PLACE_BUILD_RES: Empty;
    LEAGUE_BUILD_LOOK_TROOP_REQ: AtBuilding;
    LEAGUE_BUILD_LOOK_TROOP_RES: { infos?: Wire.TroopsRecord[] };
    LEAGUE_DISMANTLE_BUILD_REQ: { bid: number };
    LEAGUE_DISMANTLE_BUILD_RES: Empty;
    LEAGUE_CANCEL_DISMANTLE_REQ: { bid: number };
    LEAGUE_CANCEL_DISMANTLE_RES: Empty;
    LEAGUE_MINE_COLLECT_REQ: AtBuilding;
    LEAGUE_MINE_COLLECT_RES: { cols?: Wire.TroopsRecord[] };
    LEAGUE_TOWER_HARM_REQ: AtBuilding;
    /** With the damage that the tower has done in all. */
    LEAGUE_TOWER_HARM_RES: { th: number; infos?: Wire.TowerVictimRecord[] };
    LEAGUE_DEPOT_LOOK_REQ: Empty;
    LEAGUE_DEPOT_LOOK_RES: DepotUpdate;
    LEAGUE_DEPOT_UPDATE_PUSH: DepotUpdate;

    LOAD_LEAGUE_BASEMSG_REQ: Empty;
    LOAD_LEAGUE_BASEMSG_RES: LeagueMarks;
    LOAD_LEAGUE_BASEMSG_PUSH: LeagueMarks;
  }
}
