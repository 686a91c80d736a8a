import type { FunctionOf } from '#framework/BaseController.ts';
import type { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { LeagueShopType } from './LeagueEnums.ts';

type FunctionId<Form> = FunctionOf<'League', Form>;
type Without = FunctionId<() => void>;
type Load = FunctionId<() => Promise<string>>;
type OfLeague = FunctionId<(league: number) => void>;
type OfLord = FunctionId<(lord: number) => void>;
type OfBuilding = FunctionId<(building: number) => void>;
/** A building of any alliance. */
type LookAtBuilding = FunctionId<(league: number, building: number) => void>;

/** Functions of the module `League`. Those that ask the server hand its answers to the model. */
export const LeagueConst = {
  // ---- membership ----
  LEAGUE_FOUND_REQ: 2 as FunctionId<(name: string, flag: number, totem: number, declaration: string) => ServerRequest>,
  LEAGUE_JOIN_APPLY_REQ: 4 as OfLeague,
  LEAGUE_QUICK_JOIN_REQ: 6 as Without,
  LEAGUE_QUIT_REQ: 8 as Without,
  LEAGUE_LOAD_REQ: 20 as Load,
  LEAGUE_LOAD_LIST_REQ: 22 as Without,
  LEAGUE_LOAD_MEMBER_REQ: 24 as Without,
  LEAGUE_MASTER_IMPEACH_REQ: 26 as Without,
  LEAGUE_MEMBER_BANISH_REQ: 30 as OfLord,
  LEAGUE_OFFICE_APPOINT_REQ: 60 as FunctionId<(lord: number, job: LeagueJobId) => void>,
  /** Opens the page of an alliance. */
  LEAGUE_VIEW_REQ: 74 as OfLeague,

  // ---- applications, invitations and terms ----
  LEAGUE_APPLIES_LOAD_REQ: 10 as OfLeague,
  /** With 1 the lord is accepted. */
  LEAGUE_DEAL_APPLY_REQ: 12 as FunctionId<(lord: number, deed: 1) => void>,
  LEAGUE_LOAD_MATCH_AVA_REQ: 18 as FunctionId<(league?: number) => void>,
  LEAGUE_INVITE_REQ: 49 as OfLord,
  /** With the ids of the lords, separated by ",". */
  LEAGUE_INVITE_ALL_REQ: 51 as FunctionId<(lords: string) => void>,
  LEAGUE_CLEAR_APPLIES_REQ: 53 as Without,
  /** Declaration, 1 for approval or 2 for anybody, lowest level and lowest power. */
  LEAGUE_OPTION_REQ: 58 as FunctionId<(declaration: string, mode: number, level: number, power: number) => void>,
  /** 1 accepts, 2 refuses; with the mail that has brought the invitation. */
  LEAGUE_REPLY_INVITE_REQ: 65 as FunctionId<(league: number, answer: 1 | 2, mail?: number) => void>,
  /** Looks an alliance up, and shows the invitation that has just been tapped. */
  LOOK_LEAGUE_INVITE_REQ: 77 as FunctionId<(league: number) => ServerRequest>,
  /** The same for the invitation that the mail has noted. */
  LOOK_LEAGUE_BASEMSG_REQ: 139 as OfLeague,

  // ---- name, notice, emblem, mail and log ----
  LEAGUE_RENAME_REQ: 14 as FunctionId<(name: string) => ServerRequest>,
  LEAGUE_SET_NOTICE_REQ: 16 as FunctionId<(notice: string) => ServerRequest>,
  LEAGUE_FLAG_MODIFY_REQ: 63 as FunctionId<(flag: number, totem: number) => void>,
  LEAGUE_LOAD_LOGS_REQ: 72 as Without,
  LEAGUE_EMAIL_SEND_REQ: 102 as FunctionId<(title: string, content: string) => ServerRequest>,

  // ---- science ----
  LEAGUE_SCIENCE_LOAD_REQ: 32 as Without,
  /** Type 0 gives resources, 1 gold. */
  LEAGUE_SCIENCE_DONATE_REQ: 34 as FunctionId<(science: number, type: 0 | 1) => void>,
  LEAGUE_SCIENCE_RECOVERDNT_REQ: 36 as Without,
  /** 1 recommends, 2 no longer. */
  LEAGUE_SCIENCE_RECOMMD_REQ: 38 as FunctionId<(science: number, deed: 1 | 2) => void>,

  // ---- help ----
  /** With what is done (1: help one, 2: help all), for whom (1: everybody), and the one call for help that is meant. */
  LEAGUE_GIVE_ASSISTANCE_REQ: 41 as FunctionId<(deed: number, whom: number, call?: number) => void>,
  LEAGUE_LOAD_HELP_INFO_REQ: 43 as Without,
  LEAGUE_CHECK_HELP_INFO_REQ: 47 as Without,

  // ---- shop ----
  LEAGUE_SHOP_LOAD_REQ: 67 as Load,
  LEAGUE_SHOP_BUY_REQ: 70 as FunctionId<(good: number, shop: LeagueShopType) => void>,

  // ---- arena ----
  LEAGUE_LOAD_CAST_REQ: 78 as Without,
  /** The defence: six heroes by position, then the troops of those who stand. */
  LEAGUE_SET_CAST_REQ: 80 as FunctionId<(...army: number[]) => void>,
  LEAGUE_PROVOKE_REQ: 83 as Without,
  /** With his name and level, which the formation shows. */
  LEAGUE_VIEW_CAST_REQ: 85 as FunctionId<(defender: number, target: string) => void>,
  LEAGUE_ARENA_FIGHT_REQ: 87 as FunctionId<(challenge: number, ...army: number[]) => void>,
  LEAGUE_LOAD_REPORT_REQ: 89 as Without,
  LEAGUE_VIEW_REPORT_REQ: 91 as FunctionId<(fight: number) => void>,
  /** Says 7453 or 7454 by itself, once the server has agreed. */
  LEAGUE_SHARE_REPORT_REQ: 94 as FunctionId<(fight: number | string, channel: 1 | 2) => void>,
  /** Forgets the results of all fights. */
  clearArenaRpInfo: 136 as Without,
  CHANGE_LEAGUE_AREAN_TROOPS: 137 as FunctionId<(hero: number, troops: number, battleType: number) => void>,

  // ---- activity ----
  LEAGUE_GET_RESOURCE_REQ: 97 as FunctionId<(resource: number) => void>,
  /** The mines of the world where members gather. */
  LEAGUE_MINE_REQ: 100 as Without,

  // ---- wars ----
  /** Loads the wars of the alliance, and opens the one that is named. */
  LEAGUE_LOAD_WARS_REQ: 104 as FunctionId<(war?: number) => ServerRequest>,
  /** Every window that lists wars says 1 when it opens and 0 when it closes. */
  LEAGUE_WAR_WIN_REQ: 106 as FunctionId<(isOpen: 0 | 1) => void>,

  // ---- buildings ----
  LEAGUE_LOAD_BUILD_REQ: 110 as Load,
  /** With its start tile, its row and its `LeagueBuildType`. */
  LEAGUE_PLACE_BUILD_REQ: 113 as FunctionId<(x: number, y: number, tid: number, kind: number) => void>,
  LEAGUE_BUILD_LOOK_TROOP_REQ: 115 as LookAtBuilding,
  LEAGUE_DISMANTLE_BUILD_REQ: 117 as OfBuilding,
  LEAGUE_CANCEL_DISMANTLE_REQ: 119 as OfBuilding,
  LEAGUE_MINE_COLLECT_REQ: 121 as LookAtBuilding,
  LEAGUE_TOWER_HARM_REQ: 123 as LookAtBuilding,
  LEAGUE_DEPOT_LOOK_REQ: 129 as Without,

  // ---- marks ----
  LOAD_LEAGUE_BASEMSG_REQ: 133 as Load,

  // ---- notices that no message names ----
  /** A member has come or gone. */
  LEAGUE_MEMBER_CHANGE: '131' as unknown as NoticeId,
  /** The player has seen the goods of the shop. */
  LEAGUE_OPEN_SHOP: '132' as unknown as NoticeId,
} as const;
