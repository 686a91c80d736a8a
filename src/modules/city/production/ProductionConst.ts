import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';

type FunctionId<Form> = FunctionOf<'Production', Form>;

/** Functions of the module `Production`. */
export const ProductionConst = {
  PRODUCTION_LOAD_REQ: 1 as FunctionId<() => void>,
  PRODUCTION_PRODUCT_REQ: 3 as FunctionId<(product: number, count: number) => void>,
  /** Fetches what one queue has finished. */
  PRODUCTION_FINISH_REQ: 5 as FunctionId<(queue: number) => void>,
  /** With the name of what is cancelled a toast tells of it. */
  PRODUCTION_CANCEL_REQ: 7 as FunctionId<(queue: number, name?: string) => void>,
  /** Way 1 for coins, 2 with items, 3 with items that are bought for it. */
  PRODUCTION_SPEED_REQ: 9 as FunctionId<(queue: number, way: number, item?: number, count?: number) => void>,
  /** Takes a row of `production_shop`. */
  PRODUCTION_SHOP_BUY_REQ: 11 as FunctionId<(good: number) => void>,
  /** `ids` are uids, or items in the category of items; `ids2` the items of the other categories. */
  PRODUCTION_DECOMPOSE_REQ: 13 as FunctionId<(category: number, ids: string, ids2?: string) => void>,
  PRODUCTION_DECOMPOSE_QUALITY_REQ: 15 as FunctionId<(category: number, qualities: string) => void>,
  /** Fetches all that the workshop has finished. */
  PRODUCTION_ONEKEY_GETAWARD_REQ: 18 as FunctionId<() => void>,
  PRODUCTION_SHOP_REFRESH_REQ: 20 as FunctionId<(category: number) => void>,
} as const;

/** The two pages of the production tab, which is told to show one of them. */
export const ProCategory = { proPre: 1 as NoticeId & 1, proIng: 2 as NoticeId & 2 } as const;

/** Another choice of filters counts for what is taken apart. */
export const ProScreen = 'ProScreen' as NoticeId;

/** The shelves of the workshop's shop: the `type` of `production_shop`. */
export const ProShopCategroy = {
  itemShop: 1,
  bookShop: 2,
  equipShop: 3,
  artifactShop: 4,
  armorShop: 5,
  featherShop: 6,
  godsuit: 7,
  devices: 8,
} as const;
export type ProShopCategroy = (typeof ProShopCategroy)[keyof typeof ProShopCategroy];
