import type { FunctionOf } from '#framework/BaseController.ts';
import type { SearchCategory } from '#framework/ids/SearchCategory.ts';
import type { SearchKind } from '#framework/ids/SearchKind.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { ArmyOrderKind, CpCategory, SysCityWarReportType } from './WorldEnums.ts';

type FunctionId<Form> = FunctionOf<'World', Form>;
type Does<Args extends unknown[] = []> = FunctionId<(...args: Args) => void>;
type Asks<Args extends unknown[] = []> = FunctionId<(...args: Args) => ServerRequest>;
/** The chat of the world, or of the alliance. */
type Channel = 1 | 2;

/** Functions of the module `World`. Their names are not those of the messages that they send. */
export const WorldConst = {
  // ---- the map ----
  /** Loads the own city's place with all that is on its way from it or to it. */
  LOADCITY_REQ: 1 as Does,
  /** Loads the objects round a tile. */
  WORLD_ARROUNDDOT_REQ: 4 as Asks<[x: number, y: number]>,
  /** Loads the marches of blocks, "12,13". */
  LOADBLOCK_REQ: 21 as Asks<[blocks: string]>,
  WORLD_LOADRED_REQ: 92 as Asks,
  WORLD_LOADDOT_REQ: 68 as Asks<[tile: Point]>,
  /** Type 0 leads to a random place, 1 to the given one; `ifBuy` buys the item on the way. */
  CITY_MIGRATE_REQ: 13 as Asks<[type: 0 | 1, ifBuy: 0 | 1, x?: number, y?: number]>,
  /** The world's window opens or closes. */
  WORLD_WINUPDATE_REQ: 88 as Does<[isOpen: 0 | 1]>,
  /** Has the rebels of a step of the story come. */
  WORLD_REBELBIR_REQ: 100 as Asks<[step: number]>,

  // ---- armies ----
  /** Sends an army out, unless it would bring gear for which there is no room. */
  CITY_CREATETASK_REQ: 6 as Does<[march: MarchOrder]>,
  INPUT_TASK_REQ: 8 as Asks<[order: ArmyOrder]>,
  /** With the tile, and whether the report opens when the scout is back. */
  SCOUT_REQ: 23 as Asks<[x: number, y: number, opensReport: boolean]>,
  /** Loads a march, and has the map follow it. */
  WORLD_LOADMARCH_REQ: 70 as Asks<[march: number]>,
  /** The views are told the answer, and the march that was asked for. */
  WORLD_LOOK_HERO_REQ: 49 as Asks<[march: number]>,
  WORLD_LOOK_MARCHLINE_REQ: 51 as Asks<[march: number]>,
  /** Opens the army of a member of a war. */
  WORLD_LOADARMY_REQ: 90 as Asks<[task: number, lord: number, kind: WorldTaskType]>,
  /** Sends the army of a member of a war home. */
  WORLD_MOREREPATRIATE_REQ: 66 as Asks<[defender: number, war: number, lord: number, kind: WorldTaskType]>,
  /** With resources, "3:500;4:200". Type 16 stores them in the alliance's depot, 17 fetches them. */
  WORLD_LEAGUE_DEPOT_REQ: 85 as Asks<[resources: string, type: 16 | 17]>,
  INVADE_GIVEUP_REQ: 79 as Asks,
  /** What gathering armies can carry is reckoned anew. */
  UPDATE_TASK_CARRYMAX: 63 as Does,

  // ---- lords, bookmarks and the search ----
  /** Opens the card of the lord whose city lies there. */
  DOTMSGTWO_REQ: 25 as Asks<[x: number, y: number]>,
  /** Opens the card of a lord; `extra` is handed on to it. */
  LOADAVA_REQ: 40 as Asks<[lord: number, extra?: object]>,
  WORLD_ZAN_REQ: 44 as Asks<[lord: number]>,
  /** Leads to the city of a lord. */
  WORLD_GET_POSITION_REQ: 72 as Asks<[lord: number]>,
  /** Says by itself that the place was shared, once the server has agreed. */
  WORLD_SHAREDOT_REQ: 47 as Asks<[x: number, y: number, channel: Channel]>,
  WORLD_COLLETPOINT_REQ: 57 as Asks<[x: number, y: number, category: CpCategory, level: number, name: string]>,
  WORLD_COLLETPOINTLOAD_REQ: 59 as Does,
  WORLD_DELCOLLETPOINT_REQ: 61 as Asks<[bookmark: number]>,
  /** Leads to the object of a level that is nearest to a tile, or else to where the player looks. */
  WORLD_FINDPOINTS_REQ: 64 as Does<[level: number, category: SearchCategory, cs: 1, from?: Point]>,
  /** `isNew`: 1 for a new search, 0 for another batch of the same. */
  WORLD_FIND_REQ: 76 as Asks<[x: number, y: number, min: number, max: number, tab: SearchKind, isNew: 0 | 1]>,

  // ---- the war for the system cities ----
  CITYACTLOAD_REQ: 27 as Does,
  /** Loads who holds them. */
  WORLD_CITYDATA_REQ: 29 as Asks,
  CITYBGLOAD_REQ: 32 as Asks<[city: number]>,
  CITYREPORTLOAD_REQ: 35 as Asks<[list: SysCityWarReportType, held: number, wanted: number]>,
  /** Code 1 leaves the reports, 2 the battleground of a city. */
  CITYQUIT_REQ: 38 as Asks<[code: 1 | 2, city?: number]>,
  /** Type 1 is the reward for the lord's rank, 2 for that of his alliance. */
  CITYGETREWARD_REQ: 42 as Asks<[type: number]>,
  WORLD_CITYREPORTSHARE_REQ: 53 as Asks<[report: number, channel: Channel]>,
  /** The red dot of the war may have changed. */
  WORLD_SYSCITY_WAR_RED: 97 as NoticeId,

  // ---- the screen ----
  /** Enters the world if need be, and has the map scroll to the place. */
  JUMP_TO_WROLD: 56 as Does<[place: JumpTarget]>,
  /** Enters the world if need be, and begins to place a building of the alliance. */
  LEAGUE_PLACE_VIEW: 55 as Does<[kind: number, building: number]>,
  HIDE_WORLD_DOT_UI: 74 as Does,
  /** Shows the red border while a warning lasts. */
  WORLD_RED_BORDER_CHECK: 75 as Does,
  WORLD_BARTIZAN_ARROW: 82 as Does<[march: number]>,
  /** The map tells where it looks: its middle as a tile and as a map position, and what is in view. */
  UPDATE_VISUAL_ANGLE: 84 as Does<[row: number, col: number, x: number, y: number, rect: Rect]>,
  /** With the milliseconds that the app was in the background. */
  WORLD_REQ_NEW_QUEUE: 10001 as Does<[away: number]>,
} as const;

/** A start tile, or with `isMapPos` a map position. */
export interface JumpTarget extends Point {
  /** The kind of what lies there, so that a large object comes to the middle. */
  type?: ViewDotType | undefined;
  isMapPos?: boolean;
  /** A march to follow from there: a screen that this jump opens comes too late for the notice of its load. */
  march?: number;
}

/** What the world opens with, once it has loaded: a place, or a building of the alliance that is to be placed. */
export type WorldEntry = JumpTarget | { readonly kind: number; readonly building: number };

/** One army alone, or a rally. */
export const CityWarType = { Single: 1, Combin: 2 } as const;
export type CityWarType = (typeof CityWarType)[keyof typeof CityWarType];

/** A march as it is asked for. */
export interface MarchOrder {
  type: WorldTaskType;
  /** The rally that it joins. */
  warId?: number | string;
  x: number;
  y: number;
  /** Positions and heroes, "1:20001;4:20008". */
  hids: string;
  /** Heroes and their troops, "20001:300;20008:500". */
  htrp: string;
  /** 1 begins a war, 0 joins one. */
  acker?: 0 | 1;
  warType?: CityWarType;
  /** Seconds for which a rally gathers. */
  ctime?: number | undefined;
  /** Attacks in one march. */
  kn?: number | undefined;
}

/** An order to an army that is out. */
export interface ArmyOrder {
  taskUUID: number;
  orderNumber: ArmyOrderKind;
  costItem?: number;
  /** 1 buys the item on the way. */
  ifbuy?: 0 | 1;
  /** Shown when the order is carried out. */
  toastStr?: string;
}
