import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { BuildVo } from './records/BuildVo.ts';

type FunctionId<Form> = FunctionOf<'Build', Form>;
type Without = FunctionId<() => void>;
type WithNumber = FunctionId<(value: number) => void>;

/** Functions of the module `Build`, and what its model tells the views. */
export const BuildConst = {
  /** With the building's record: shows what can be done with it. */
  OPEN_ACTION_BUTTON: 1 as FunctionId<(building: BuildVo) => void>,
  /** Asks for the soul balls that have come back. */
  BUILD_SOUL_REQ: 2 as Without,
  /** With 1 for coins, 2 for the item: hires the second builder. */
  BUILD_BUYQUEUE_REQ: 3 as FunctionId<(kind?: 1 | 2) => void>,
  CLOSE_ACTION_BUTTON: 4 as Without,
  /** With the place of the building whose ring is shown anew, if it is open. */
  REFRESH_ACTION_BUTTON: 5 as WithNumber,

  BUILD_LOAD_REQ: 10 as Without,
  BUILD_LOAD_RES: 11 as number & NoticeId,
  BUILD_PUSH: 12 as number & NoticeId,
  /** With the building, its place, and 1 to build it in its time or 2 at once for coins. */
  BUILD_BUILDBEGIN_REQ: 15 as FunctionId<(building: number, place: number, kind: 1 | 2) => void>,
  BUILD_UPGRADEBEGIN_REQ: 17 as FunctionId<(place: number, kind: 1 | 2) => void>,
  BUILD_UNBUILD_REQ: 19 as WithNumber,
  /** With the builder, and 1 for free, 2 for coins, 3 with items, 4 with items that are bought for it. */
  BUILD_ACCELERATE_REQ: 21 as FunctionId<(builder: number, kind: 1 | 2 | 3 | 4, item?: number, count?: number) => void>,
  BUILD_QUEUEFINISH_REQ: 24 as WithNumber,
  BUILD_REQUEST_HELP_REQ: 26 as WithNumber,
  /** With the number of purchases. */
  BUILD_BUYSOUL_REQ: 29 as WithNumber,
  BUILD_REFORM_REQ: 31 as WithNumber,
  BUILD_USE_DEC_REQ: 33 as WithNumber,
  /** With the decoration and for how many days, -1 for ever. */
  BUILD_ACT_USE_DEC_REQ: 35 as FunctionId<(decoration: number, days: number) => void>,
  BUILD_DEC_DUE_REQ: 37 as Without,

  /** Told to views with the building's place, and 1 if it has just reached a level. */
  BUILD_INFO_REFRESH: 50 as NoticeId<[place: number, flag?: number]>,
  /** Told to views with the place that has opened, and 1 if something was built on it for the first time. */
  BUILD_UNLOCK_MSG: 51 as NoticeId<[place: number, flag?: number]>,
  /** Told to views: the second builder was hired, or his time is over. */
  RENT_QUEUE_CD_REFRESH: 52 as NoticeId,
} as const;
