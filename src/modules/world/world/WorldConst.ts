import type { FunctionId } from '#framework/BaseController.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';

/** Functions of the module `World`, as far as others call them. */
export const WorldConst = {
  /** Type 0 leads to a random place, 1 to the given one; `ifBuy` buys the item on the way. */
  CITY_MIGRATE_REQ: 13 as FunctionId<(type: 0 | 1, ifBuy: 0 | 1, x?: number, y?: number) => void>,
  /** The map scrolls to the place; `type` is the kind of what lies there. */
  JUMP_TO_WROLD: 56 as FunctionId<(place: { x: number; y: number; type?: ViewDotType | undefined }) => void>,
  /** What gathering armies can carry is reckoned anew. */
  UPDATE_TASK_CARRYMAX: 63 as FunctionId<() => void>,
  /** The world's window opens or closes. */
  WORLD_WINUPDATE_REQ: 88 as FunctionId<(isOpen: 0 | 1) => void>,
  /** With the milliseconds that the app was in the background. */
  WORLD_REQ_NEW_QUEUE: 10001 as FunctionId<(away: number) => void>,
} as const;
