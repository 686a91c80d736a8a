import type { FunctionId } from '#framework/BaseController.ts';

/** Functions of the module `CityWall`, as far as others call them. */
export const CityWallConst = {
  /** Fetches traps that are ready. */
  BUILD_TRAP_GET_REQ: 10 as FunctionId<(batch: number) => void>,
  /** Makes traps faster: way 1 for coins, 2 with items, 3 with items that are bought for it. */
  BUILD_TRAP_PROD_ACC_REQ: 12 as FunctionId<(way: number, item?: number, count?: number) => void>,
  BUILD_SET_DEFENDER_REQ: 14 as FunctionId<(hids: string, troops: string) => void>,
  /** Sends the army of an ally home. */
  BUILD_GARRISON_REPATRIATE_REQ: 16 as FunctionId<(army: number) => void>,
} as const;
