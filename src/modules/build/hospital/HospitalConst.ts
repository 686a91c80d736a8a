import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'Hospital', Form>;

/** Functions of the module `Hospital`, and what its model tells the views. */
export const HospitalConst = {
  /** With the wounded as `8:100;9:20;`, and 1 to heal them in their time or 2 at once for coins. */
  BUILD_HEAL_REQ: 1 as FunctionId<(wounded: string, kind: 1 | 2) => void>,
  /** Fetches those who are well again. */
  BUILD_GETHEAL_REQ: 3 as FunctionId<() => void>,
  BUILD_HEALFINISH_REQ: 5 as FunctionId<() => void>,
  /** With 1 for coins, 2 with items, 3 with items that are bought for it. */
  BUILD_HEALSPEED_REQ: 7 as FunctionId<(kind: 1 | 2 | 3, item?: number, count?: number) => void>,
  /** Told to views: there are more or fewer wounded. */
  WOUNDED_SOLDIER_REFRESH: 20 as NoticeId,
} as const;
