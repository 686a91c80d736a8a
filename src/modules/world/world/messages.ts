import type { SearchCategory } from '#framework/ids/SearchCategory.ts';
import type { SearchKind } from '#framework/ids/SearchKind.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { HeroRecord } from '#modules/hero/hero/messages.ts';
import type * as Wire from './records/wire.ts';
import type { ArmyOrder, MarchOrder } from './WorldConst.ts';
import type { CpCategory, SysCityWarReportType, SysCityWarState } from './WorldEnums.ts';

/** The highest level of rebels that the lord has beaten, and the rows whose first reward he has. */
export interface RebelsBeaten {
  ml?: number;
  ifks?: number[];
}

/** The lord in the world. What is left out stays as it was. */
export interface CityLoad extends RebelsBeaten {
  /** Start tile and level of his city. */
  x?: number;
  y?: number;
  lv?: number;
  /** Steps of the story whose rebels have come. */
  rbs?: number[];
  /** Seconds until he may use a peace shield again. */
  sbCd?: number;
  /** His armies, and those of allies in his city. */
  t?: Wire.TaskRecord[];
  h?: Wire.HelpRecord[];
  /** Wars against his city, and a wave of the invasion. */
  wars?: Wire.WarRecord[];
  iw?: Wire.InvasionRecord;
  /** Goods from the depot, compensation, striking rebels. */
  depotMsgs?: Wire.ConvoyRecord[];
  cmtMsgs?: Wire.ConvoyRecord[];
  rsbMsgs?: Wire.ConvoyRecord[];
  /** Lowest and highest level of his last search, by its tab. */
  sLv?: Record<string, Reward>;
}

/** All objects round a tile. */
export interface AreaLoad extends Point {
  dots?: Wire.DotRecord[];
  lds?: Wire.LandRecord[];
}

/** The war for the system cities. What is left out stays as it was. */
export interface CityWarUpdate {
  /** It is announced, or runs. */
  s?: SysCityWarState;
  /** Seconds left of its present countdown, and of the whole event; in peace: until the next one. */
  cd?: number;
  tc?: number;
  /** The rewards for the lord's rank and his alliance's: 1 waits, 2 is taken. */
  prs?: number;
  lrs?: number;
  /** How many reports there are: of all, of his alliance, of his own. */
  srv?: number;
  leg?: number;
  meb?: number;
}

/** A new report, and the alliances and lords whom it concerns. `rm` 1 empties all lists instead. */
export interface WarReportNews {
  rm?: number;
  /** The new report. */
  vo?: Wire.WarReportRecord;
  lids?: number[];
  aids?: number[];
}

/** Positions and their heroes; heroes and the troops with which they set out. */
export interface ArmyLook {
  heros: { k: number; v: HeroRecord }[];
  ttrp?: Reward[];
}

/** `id` is its row, `tab` where it was looked for. */
export interface FoundDot extends Point {
  /** Kind of object. */
  t: ViewDotType;
  id: number;
  tab?: SearchKind;
}

interface OfMarch {
  mid: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    CITY_LOAD_REQ: Empty;
    CITY_LOAD_RES: CityLoad;
    WORLD_CASTLE_PUSH: CityLoad;
    MAX_REBELLV_PUSH: RebelsBeaten;
    /** `mid` is the step of the story. */
    WORLD_REBELBIR_REQ: { mid: number };
    WORLD_REBELBIR_RES: CityLoad;
    /** `st` 1: the player looks at the map from now on. */
    WORLD_WINUPDATE_REQ: { st: 0 | 1 };
    WORLD_WINUPDATE_RES: Empty;
    /** `type` 1 moves the city to the tile, 0 anywhere. `ifBuy` 1 buys the item for it. */
    CITY_MIGRATE_REQ: { type: 0 | 1; ifBuy: 0 | 1; x?: number | undefined; y?: number | undefined };
    CITY_MIGRATE_RES: AreaLoad;

    WORLD_ARROUNDDOT_REQ: Point;
    WORLD_ARROUNDDOT_RES: AreaLoad;
    WORLD_LOADDOT_REQ: Point;
    WORLD_LOADDOT_RES: { dot?: Wire.DotRecord };
    VIEWDOT_PUSH: { v: Wire.DotRecord };
    /** Any tile of the object. */
    DISAPPEARDOT_PUSH: Point;
    LEAGUE_FORCE_PUSH: { lds?: Wire.LandRecord[] };
    /** The tile of a battle, and the army that fights it: of a rally that of its leader. */
    WORLD_FIGHT_PUSH: Point & { uuid: number };

    /** `bids`: blocks of the map, with commas. `tp`: the marches that cross them. */
    WORLD_LOADMARCHBLOCK_REQ: { bids: string };
    WORLD_LOADMARCHBLOCK_RES: { tp?: Wire.MarchRecord[]; bids: string };
    WORLD_LOADMARCH_REQ: OfMarch;
    WORLD_LOADMARCH_RES: { m: Wire.MarchRecord };
    /** Without time left the march is over. */
    MOVE_PUSH: Wire.MarchRecord;
    WORLD_LOADRED_REQ: Empty;
    WORLD_LOADRED_RES: { rls?: Wire.LineRecord[] };
    /** `rmad` 1 adds or changes the line, all else removes it. */
    WORLD_RED_PUSH: Wire.LineRecord & { rmad?: number };
    WORLD_LOOK_HERO_REQ: OfMarch;
    WORLD_LOOK_HERO_RES: ArmyLook;
    WORLD_LOOK_MARCHLINE_REQ: OfMarch;
    /** Name, level and alliance of its lord. */
    WORLD_LOOK_MARCHLINE_RES: { tn: string; tlv: number; tln?: string };

    CITY_CREATETASK_REQ: MarchOrder;
    CITY_CREATETASK_RES: Partial<OfMarch>;
    TASK_INPUTORDER_REQ: ArmyOrder;
    TASK_INPUTORDER_RES: Empty;
    SWICHSTATE_PUSH: Wire.TaskRecord;
    /** The army `u` is home at once, without a way back. */
    REMOVETASK_PUSH: { u: number };
    /** What an army has brought home. */
    WORLDTASK_OB_PUSH: { ob?: Reward[] };
    WORLD_SCOUT_REQ: Point;
    /** `isuc` is 1 if the scout got through; `mid` is his report. */
    WORLD_SCOUT_RES: { isuc?: number; mid?: number };
    /** `warId` is the army here, `rid` its lord. */
    WORLD_LOADARMY_REQ: { warId: number; rid: number; wt: WorldTaskType };
    /** `tn`: the name of its lord. */
    WORLD_LOADARMY_RES: ArmyLook & { tn?: string };
    WORLD_MOREREPATRIATE_REQ: { targetId: number; warId: number; rid: number; wt: WorldTaskType };
    WORLD_MOREREPATRIATE_RES: Empty;
    WORLD_LEAGUE_DEPOT_REQ: { param: string; type: 16 | 17 };
    WORLD_LEAGUE_DEPOT_RES: Partial<OfMarch>;

    CASTLEWAR_PUSH: Wire.WarRecord;
    /** All armies of allies in his city, and those on their way there. */
    GARRISON_REFRESH_PUSH: { gs?: Wire.HelpRecord[] };
    WORLD_LEAGUE_DEPOT_PUSH: Pick<CityLoad, 'depotMsgs'>;
    WORLD_COMPENSATE_PUSH: Pick<CityLoad, 'cmtMsgs'>;
    WORLD_REBELSRIBES_PUSH: Pick<CityLoad, 'rsbMsgs'>;
    INVADEWAR_PUSH: Wire.InvasionRecord;
    INVADE_GIVEUP_REQ: Empty;
    INVADE_GIVEUP_RES: Empty;

    WORLD_DOTMSGTWO_REQ: Point;
    WORLD_DOTMSGTWO_RES: Wire.CardRecord;
    WORLD_LOADAVA_REQ: { lookaid: number };
    WORLD_LOADAVA_RES: Wire.CardRecord;
    WORLD_GET_POSITION_REQ: { aid: number };
    WORLD_GET_POSITION_RES: Point;
    WORLD_ZAN_REQ: { zid: number };
    WORLD_ZAN_RES: Empty;
    /** The name of the lord who likes the player. */
    WORLD_ZAN_PUSH: { zn: string };
    /** `ca`: the chat channel, 1 the world's, 2 the alliance's. */
    WORLD_SHAREDOT_REQ: Point & { ca: 1 | 2 };
    WORLD_SHAREDOT_RES: Empty;
    WORLD_COLLETPOINT_REQ: Point & { cType: CpCategory; lv: number; name: string };
    /** Only the new one. */
    WORLD_COLLETPOINT_RES: { cps?: Wire.Bookmark[] };
    WORLD_COLLETPOINTLOAD_REQ: Empty;
    WORLD_COLLETPOINTLOAD_RES: { cps?: Wire.Bookmark[] };
    WORLD_DELCOLLETPOINT_REQ: { uuid: number };
    WORLD_DELCOLLETPOINT_RES: { uuid: number };
    /** The nearest object of that category and level. `cs` is read by nobody. */
    WORLD_FINDPOINTS_REQ: Point & { lv: number; cType: SearchCategory; cs: 1 };
    WORLD_FINDPOINTS_RES: Point & { ty: ViewDotType };
    /** `r` 1: a new search; 0: other objects than the last time. */
    WORLD_FIND_REQ: Point & { min: number; max: number; type: SearchKind; r: 0 | 1 };
    WORLD_FIND_RES: { vos?: FoundDot[] };

    WORLD_CITYACTLOAD_REQ: Empty;
    WORLD_CITYACTLOAD_RES: CityWarUpdate;
    /** With the city that is fought over. */
    WORLD_CITYWARACT_PUSH: CityWarUpdate & { cid?: number };
    WORLD_CITYDATA_REQ: Empty;
    WORLD_CITYDATA_RES: { oris?: Wire.CityHolding[] };
    WORLD_CITYBGLOAD_REQ: { cityId: number };
    WORLD_CITYBGLOAD_RES: Wire.BattlegroundRecord;
    WORLD_BATTLEGROUND_PUSH: Wire.BattlegroundRecord;
    /** `c` is the list, `count` how many of it the client has, `size` how many it wants. */
    WORLD_CITYREPORTLOAD_REQ: { c: SysCityWarReportType; count: number; size: number };
    WORLD_CITYREPORTLOAD_RES: { t: SysCityWarReportType; rvos?: Wire.WarReportRecord[] };
    WORLDCITY_REPLAY_PUSH: WarReportNews;
    /** `c`: the chat channel, 1 the world's, 2 the alliance's. */
    WORLD_CITYREPORTSHARE_REQ: { rid: number; c: 1 | 2 };
    WORLD_CITYREPORTSHARE_RES: Empty;
    WORLD_CITYQUIT_REQ: { code: 1 | 2; cityId?: number | undefined };
    WORLD_CITYQUIT_RES: Empty;
    WORLD_CITYGETREWARD_REQ: { type: number };
    WORLD_CITYGETREWARD_RES: { ob?: Reward[] };
    /** Foes that the player's army has beaten in a row. */
    CITY_KILL_PUSH: { kn: number };
    /** Reinforcements reach the city `cid` in `cd` seconds. */
    CITY_NPC_PUSH: { cid: number; cd?: number };
  }
}
