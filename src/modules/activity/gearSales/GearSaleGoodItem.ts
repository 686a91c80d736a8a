import { hearGains } from '#common/costs/hearGains.ts';
import { showPrice } from '#common/costs/priceOf.ts';
import { GoodSkin } from '#common/goods/GoodSkin.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { SoldGood } from './groupsOf.ts';

/** A material that is sold for less. It is bought at one tap. */
export abstract class GearSaleGoodItem extends rowOf(GoodSkin)<SoldGood> {
  protected abstract request(good: number): void;

  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
    hearGains(this, () => this.dataChanged());
  }

  protected override dataChanged(): void {
    const { reward, disPrice, num, buyTimes } = this.data;
    this.nameLb.text = ItemConfig.getItemName(reward.k);
    this.itemView.update(reward.k, reward.v);
    this.haveLb.text = App.tr(1494, Math.max(0, num - buyTimes));
    showPrice(this.buyBtn, disPrice.k, disPrice.v, buyTimes >= num ? App.tr(7725) : undefined);
  }

  private buy(): void {
    const { did, disPrice } = this.data;
    if (ItemUtils.isItemEnough(disPrice.k, disPrice.v)) this.request(did);
    else if (disPrice.k === ItemIds.COIN) App.ViewManager.open(ViewConst.CurrencyConversion);
    else say(1368, ItemConfig.getItemName(disPrice.k));
  }
}
