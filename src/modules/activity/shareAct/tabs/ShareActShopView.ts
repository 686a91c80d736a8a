/*
 * Sells goods for share coins. A row shows its good with the price, and its button opens the
 * common window for choosing a count, which gets `buy` as its callback and so leads to the
 * request. Purse and held counts come from the lord's items, the goods from the event's record.
 */
import { str2kv1 } from '#common/cells/pairs.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { priceOf } from '#common/costs/priceOf.ts';
import { GoodSkin } from '#common/goods/GoodSkin.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonList } from '#common/lists/nodes.ts';
import { formatPurse, formatStock } from '#common/text/numbers.ts';
import { purse } from '#engine/controls/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { SharedGoodRow } from '#modules/items/shop/ShopConfig.ts';
import { ShareActConst } from '../ShareActConst.ts';

const coinIcon = () => ItemConfig.getItemIcon(ItemIds.SHAREFRI_COIN) ?? '';
/**
 * The request names the good by its `id` and not by its item: one piece of the first good goes out
 * as `id` 1 and `num` 1.
 */
const buy = (good: number, count: number) =>
  App.ControllerManager.applyFunc(ControllerConst.ShareAct, ShareActConst.SHARE_SHOP_REQ, good, count);

/** A good for share coins. */
class ShareActShopItem extends rowOf(GoodSkin)<SharedGoodRow> {
  protected override childrenCreated(): void {
    // The row's data is read at the tap, so a row that has been given another good since sells
    // that one. `itemCount` is how many items one purchase contains, not how many purchases are
    // made; that number comes back to `buy`.
    this.buyBtn.on('tap', () => {
      const { id: index, item: itemId, num: itemCount, name, cost } = this.data;
      const good = { index, itemId, itemCount, itemName: App.tr(21001, name), costId: ItemIds.SHAREFRI_COIN };
      App.ViewManager.open(ViewConst.SelectItem, { ...good, price: str2kv1(cost).v }, buy);
    });
  }

  protected override dataChanged(): void {
    const { item, num, name, cost } = this.data;
    // Just the amount is taken from the cost. The currency is fixed to share coins, whatever key
    // the cost names.
    const price = str2kv1(cost).v;
    this.nameLb.text = App.tr(21001, name);
    this.itemView.update(item, num);
    this.haveLb.text = App.tr(10613, formatStock(getItemCount(item)));
    this.buyBtn.price = priceOf(ItemIds.SHAREFRI_COIN, price);
  }
}

const ShareActShopSkin = skin(
  { width: '100%', height: '100%' },
  purse('coinPurse', { right: 38, top: 480, width: 170, height: 34 }),
  commonList('list', {
    row: ShareActShopItem,
    tileLayout: true,
    itemWidth: 180,
    itemHeight: 246,
    horizontalGap: 12,
    verticalGap: 12,
    ...between(526, 0),
  }),
);

/** What share coins buy. */
export class ShareActShopView extends viewOf(ShareActShopSkin) {
  protected override childrenCreated(): void {
    // A change in the lord's items needn't come with news of the event, so the view listens for
    // gains itself; otherwise purse and held counts could go stale.
    hearGains(this, () => this.updateByModel());
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  /**
   * Without the event's record nothing is drawn, not even the purse, although its amount doesn't
   * depend on the record.
   */
  override updateByModel(): void {
    const record = modelOf(ControllerConst.ShareAct)?.actData;
    if (!record) return;
    this.coinPurse.icon = coinIcon();
    this.coinPurse.amount = formatPurse(getItemCount(ItemIds.SHAREFRI_COIN));
    this.list.refreshList(record.getShopList());
  }
}
