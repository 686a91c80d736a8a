import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'MoonCakeAct', Form>;

/** Functions of the module `MoonCakeAct`. */
export const MoonCakeActConst = {
  /** Notice: a friend was chosen for a gift. */
  selectFriend: 1 as NoticeId<[friend: number]>,
  CAKE_PURCHASE_REQ: 2 as FunctionId<(item: string) => void>,
  CAKE_OPEN_REQ: 4 as FunctionId<(item: number, count: number) => void>,
  CAKE_MAKE_REQ: 6 as FunctionId<(cake: string) => void>,
  CAKE_GIVE_REQ: 8 as FunctionId<(friend: number, cake: string, count: number) => void>,
  CAKE_RECEIVE_REQ: 10 as FunctionId<(gift: number) => void>,
} as const;

/** The tabs of its page. */
export const MoonCakeActViewType = { collect: 1, make: 2, give: 3, buy: 4 } as const;
export type MoonCakeActViewType = (typeof MoonCakeActViewType)[keyof typeof MoonCakeActViewType];

/** What its popup shows: a gift to the lord, one that he has sent, or one that he is about to send. */
export const GiftBox = { received: 1, sent: 2, give: 3 } as const;
export type GiftBox = (typeof GiftBox)[keyof typeof GiftBox];
