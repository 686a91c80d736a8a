import { hearGains } from '#common/costs/hearGains.ts';
import { priceOf } from '#common/costs/priceOf.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemOfferSkin } from '#common/items/ItemOfferSkin.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { formatTimes } from '#common/text/numbers.ts';
import { clock } from '#engine/clock.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { ShopType } from '#framework/ids/ShopType.ts';
import { buyGood } from './buyGood.ts';
import { type QuickRow, ShopConfig } from './ShopConfig.ts';

/** One good of the quick purchase. */
export class ShopQuickBuyItem extends rowOf(ItemOfferSkin)<QuickRow> {
  private lastTap = Number.NEGATIVE_INFINITY;

  protected override childrenCreated(): void {
    this.useBtn.on('tap', this.buy, this);
    hearGains(this, () => this.dataChanged());
  }

  protected override dataChanged(): void {
    const good = ShopConfig.getBasGoodById(this.data.item);
    if (!good) return;
    const { id, c } = good.consum;
    this.nameLb.text = good.num > 1 ? `${good.name} ${formatTimes(good.num)}` : good.name;
    this.itemView.updateShopGoodItem(good.item, good.icon, good.num, true);
    this.descLb.text = ItemConfig.getItemData(good.item)?.desc ?? '';
    this.useBtn.price = priceOf(id, c);
  }

  /** A second tap right after the first is no wish to buy twice. */
  private buy(): void {
    const now = clock.now();
    const isDouble = now - this.lastTap <= UIUtils.ClickDelay;
    this.lastTap = now;
    const good = ShopConfig.getBasGoodById(this.data.item);
    if (good && !isDouble) buyGood({ shopType: ShopType.NORMAL, good });
  }
}
