import type { FunctionId } from '#framework/BaseController.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { NoticeId } from '#framework/Notice.ts';

/** Functions of the module `World`, as far as others call them. */
export const WorldConst = {
  /** Sends an army out. */
  CITY_CREATETASK_REQ: 6 as FunctionId<(march: MarchOrder) => void>,
  /** Type 0 leads to a random place, 1 to the given one; `ifBuy` buys the item on the way. */
  CITY_MIGRATE_REQ: 13 as FunctionId<(type: 0 | 1, ifBuy: 0 | 1, x?: number, y?: number) => void>,
  /** With the tile, and whether the report opens when the scout is back. */
  SCOUT_REQ: 23 as FunctionId<(x: number, y: number, opensReport: boolean) => void>,
  /** The map scrolls to the place; `type` is the kind of what lies there. */
  JUMP_TO_WROLD: 56 as FunctionId<(place: { x: number; y: number; type?: ViewDotType | undefined }) => void>,
  /** What gathering armies can carry is reckoned anew. */
  UPDATE_TASK_CARRYMAX: 63 as FunctionId<() => void>,
  /** The world's window opens or closes. */
  WORLD_WINUPDATE_REQ: 88 as FunctionId<(isOpen: 0 | 1) => void>,
  /** With the milliseconds that the app was in the background. */
  WORLD_REQ_NEW_QUEUE: 10001 as FunctionId<(away: number) => void>,
  /** Told to views: the countdown of the war for the cities may have changed. */
  WORLD_SYSCITY_WAR_RED: 97 as NoticeId<[]>,
  /** Puts the rebels of a target of the story on the map. */
  WORLD_REBELBIR_REQ: 100 as FunctionId<(target: number) => void>,
} as const;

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
