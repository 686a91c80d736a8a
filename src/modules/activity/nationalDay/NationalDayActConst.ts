import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'NationalDayAct', Form>;

/** Functions of the module `NationalDayAct`. Sets of placards are named by their places in the list. */
export const NationalDayActConst = {
  /** Notice: a friend was chosen for a gift. */
  selectFriend: 1 as NoticeId<[friend: number]>,
  PLACARD_GIVE_PLATES_REQ: 2 as FunctionId<(friend: number, placard: number, count: number) => void>,
  PLACARD_EXCHANGE_PLATES_REQ: 4 as FunctionId<(set: number) => void>,
  PLACARD_DAY_GIFT_REQ: 6 as FunctionId<(day: number) => void>,
  /** Switches the reminder of a set on or off. */
  PLACARD_EXCHANGE_CAUTION_REQ: 8 as FunctionId<(set: number) => void>,
} as const;
