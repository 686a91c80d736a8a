import { str2kv1 } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { getCountSplitStr } from '#common/text/amounts.ts';
import type { Price } from '#engine/controls/Button.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { productPrice } from '#modules/avatar/profile/recharge/products.ts';

/** One of the packs that share a sign on the home screen. */
interface LimitedPack {
  /** Seconds for which it is still on offer; 0 or less if it is bought, not offered, or over. */
  time(): number;
  /** In money, or in something that the lord owns. */
  price(): string | Price;
  readonly view: ViewId;
}

const { PalaceGift, LupGift, DcpGift, SupplyAct, TacticsAct } = ControllerConst;
type GiftModule = typeof PalaceGift | typeof LupGift | typeof DcpGift;

const inKind = ({ k, v }: Reward = { k: 0, v: 0 }): Price => ({
  icon: ItemConfig.getItemIcon(k) ?? '',
  amount: getCountSplitStr(v),
});

function giftTime(module: GiftModule): number {
  const record = modelOf(module)?.actData;
  const gift = record?.getPalaceGiftData();
  return record && gift && !record.isBuy(gift.taskid) ? record.getTimeCd() : 0;
}

const forMoney = (module: typeof LupGift | typeof DcpGift): string =>
  productPrice(modelOf(module)?.actData?.getPidByTaskId());

const offer = (module: typeof SupplyAct | typeof TacticsAct, view: ViewId): LimitedPack => ({
  view,
  time() {
    const record = modelOf(module)?.actData;
    return record && !record.isBought && record.isShowActIcon ? record.getActivateCD() : 0;
  },
  price: () => inKind(modelOf(module)?.actData?.conf?.disPrice[0]),
});

const packs: Readonly<Record<number, LimitedPack>> = {
  [ActivityIds.PALACE_GIFT]: {
    view: ViewConst.PalaceGiftView,
    time: () => giftTime(PalaceGift),
    price: () => inKind(str2kv1(modelOf(PalaceGift)?.actData?.getPalaceGiftData()?.disprice ?? '')),
  },
  [ActivityIds.SUPPLY]: offer(SupplyAct, ViewConst.SupplyAct),
  [ActivityIds.TACTICS]: offer(TacticsAct, ViewConst.TacticsAct),
  [ActivityIds.Lup]: { view: ViewConst.LupGiftView, time: () => giftTime(LupGift), price: () => forMoney(LupGift) },
  [ActivityIds.Dcp]: { view: ViewConst.DcpGiftView, time: () => giftTime(DcpGift), price: () => forMoney(DcpGift) },
};

export const limitedPack = (event: number): LimitedPack | undefined => packs[event];

/** Seconds until the first of the packs on offer ends; nothing if there is none. */
export function firstToEnd(): number | undefined {
  const times = Object.values(packs)
    .map((pack) => pack.time())
    .filter((time) => time > 0);
  return times.length > 0 ? Math.min(...times) : undefined;
}
