import type { FunctionOf } from '#framework/BaseController.ts';
import type { PackCategory } from '#framework/ids/PackCategory.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'Pack', Form>;
type Without = FunctionId<() => void>;

/** Functions of the module `Pack`, the bag. */
export const PackConst = {
  /** With the tab to show (`PackCategory`). */
  openPackMainView: 1 as FunctionId<(category?: PackCategory) => void>,
  closePackMainView: 2 as Without,
  /** Gives a promise that resolves once the bag is there. */
  ITEM_LOAD_DATA_REQ: 3 as FunctionId<() => Promise<string>>,
  /** With ids and counts, "30016:1;30101:3;", and 1 for what the player holds, 2 for what he buys by this. */
  ITEM_BACKPACK_USE_REQ: 6 as FunctionId<(items: string, type: 1 | 2) => void>,
  ITEM_BACKPACK_ONE_KEY_USE_REQ: 8 as FunctionId<(items: string) => void>,
  /** With the id and the count, "30016:1". */
  ITEM_BACKPACK_BUY_REQ: 10 as FunctionId<(item: string) => ServerRequest>,
  /** With the bag, how many of it, and the thing that was chosen. Tells whether the reply is still due. */
  ITEM_LUCKY_BAG_USE_REQ: 12 as FunctionId<(item: number, count: number, chosen: number) => ServerRequest>,
  ITEM_LOCATION_REBEL_HEAD_REQ: 14 as Without,
  ITEM_RECHARGECARD_USE_REQ: 16 as FunctionId<(card: number) => void>,
} as const;
