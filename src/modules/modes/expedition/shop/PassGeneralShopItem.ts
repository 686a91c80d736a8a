import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShopGoodItemSkin } from '#modules/items/shop/ShopGoodItemSkin.ts';
import { PassGeneralConst } from '../PassGeneralConst.ts';
import type { ShopEntry } from './goods.ts';

/** A ware of the expedition's shop. */
export class PassGeneralShopItem extends rowOf(ShopGoodItemSkin)<ShopEntry> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  private get isAffordable(): boolean {
    const { id, c } = this.data.cost;
    return getItemCount(id) >= c;
  }

  protected override dataChanged(): void {
    const { item, cost, soldOut } = this.data;
    this.nameLb.text = ItemConfig.getItemName(item.id);
    this.itemView.updateShopGoodItem(item.id, ItemConfig.getItemIcon(item.id) ?? '', item.c, true);
    this.haveLb.text = App.tr(10613, formatStock(getItemCount(item.id)));
    this.saleImg.source = '';
    this.grey = soldOut;
    this.buyBtn.enabled = !soldOut;
    this.buyBtn.label = soldOut ? App.tr(7725) : '';
    const icon = ItemConfig.getItemIcon(cost.id) ?? '';
    this.buyBtn.price = soldOut ? undefined : { icon, amount: formatCount(cost.c), lacking: !this.isAffordable };
  }

  private buy(): void {
    const { id, cost } = this.data;
    if (this.isAffordable)
      App.ControllerManager.applyFunc(ControllerConst.PassKillGeneral, PassGeneralConst.EXPEDITE_BUY_REQ, id);
    else say(9067, ItemConfig.getItemName(cost.id));
  }
}
