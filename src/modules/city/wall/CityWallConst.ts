import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'CityWall', Form>;
type Switch = FunctionId<(isOn: 0 | 1) => ServerRequest>;

/** Functions of the module `CityWall`. */
export const CityWallConst = {
  /** Gives a promise that resolves once the server has answered. */
  BUILD_LOAD_CASTLE_REQ: 1 as FunctionId<() => Promise<unknown>>,
  BUILD_DEF_SWITCH_REQ: 3 as Switch,
  BUILD_TRAP_SWITCH_REQ: 5 as Switch,
  /** With the kind (`TrapType`), the count, and how it is paid: 1 takes its time, 2 costs coins and is done at once. */
  BUILD_PRODUCE_TRAP_REQ: 7 as FunctionId<(kind: number, count: number, costType: 1 | 2) => void>,
  /** Fetches traps that are ready. */
  BUILD_TRAP_GET_REQ: 10 as FunctionId<(batch: number) => void>,
  BUILD_TRAP_PROD_CANCEL_REQ: 11 as FunctionId<(batch: number) => void>,
  /** Makes traps faster: way 1 for coins, 2 with items, 3 with items that are bought for it. */
  BUILD_TRAP_PROD_ACC_REQ: 12 as FunctionId<(way: number, item?: number, count?: number) => void>,
  /** Without arguments the player's own army leaves the wall. */
  BUILD_SET_DEFENDER_REQ: 14 as FunctionId<(hids?: string, troops?: string) => void>,
  /** Sends the army of an ally home. */
  BUILD_GARRISON_REPATRIATE_REQ: 16 as FunctionId<(army: number) => void>,
  /** With an `ArmyOrderType`; the player's own order also names the armies, "1:312,2:407,". */
  BUILD_DEF_ORDER_REQ: 18 as FunctionId<(order: number, armies?: string) => ServerRequest>,
  /** The time of the traps in the making has run out. */
  BUILD_TRAP_PROD_FI_REQ: 20 as FunctionId<() => void>,
  /** The player has moved an army in the order that he has not saved yet. */
  DEFENDARMY_POS_CHANGE: 24 as FunctionId<() => void>,
} as const;

/** Kinds of traps, in the order of their pages. */
export const TrapType = { WOOD: 1, HORSE: 2, STONE: 3, ROCKET: 4 } as const;
export type TrapType = (typeof TrapType)[keyof typeof TrapType];

/** In which order the defending armies fight. */
export const ArmyOrderType = { SCORE: 1, ARRIVE: 2, CUSTOM: 3 } as const;
export type ArmyOrderType = (typeof ArmyOrderType)[keyof typeof ArmyOrderType];

/** Whose a defending army is: the player's own, or an ally's. */
export const ArmyType = { MY: 1, HELP: 2 } as const;
export type ArmyType = (typeof ArmyType)[keyof typeof ArmyType];
