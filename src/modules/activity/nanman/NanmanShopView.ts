import { showPrice } from '#common/costs/priceOf.ts';
import { GoodSkin } from '#common/goods/GoodSkin.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonList } from '#common/lists/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { purse } from '#engine/controls/nodes.ts';
import { purses } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { NanManConst } from './NanManConst.ts';
import type { NanmanGood } from './NanmanConfig.ts';

const event = () => modelOf(ControllerConst.Nanman)?.actData;

class NanmanShopItem extends rowOf(GoodSkin)<NanmanGood> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  protected override dataChanged(): void {
    const { shopId, itemId, num, costId, money, limintTime } = this.data;
    const left = limintTime - (event()?.buy[shopId] ?? 0);
    this.nameLb.text = ItemConfig.getItemName(itemId);
    this.itemView.update(itemId, num);
    this.haveLb.text = App.tr(5102, left);
    for (const part of [this.nameLb, this.itemView, this.haveLb]) part.grey = left <= 0;
    showPrice(this.buyBtn, costId, money, left > 0 ? undefined : App.tr(7725));
    // Before the event starts, it only shows what there will be.
    if (event()?.isAnnounced) this.buyBtn.enabled = false;
  }

  private buy(): void {
    const { shopId, costId, money } = this.data;
    if (getItemCount(costId) < money) say(1492);
    else App.ControllerManager.applyFunc(ControllerConst.Nanman, NanManConst.TRIBES_SHOP_BUY_REQ, shopId);
  }
}

const NanmanShopSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [44, 482, 380, 34], look: 's muted', text: tr(1493) }),
  purses({ top: 482 }, purse('ownPurse', { icon: '' })),
  commonList('goodsList', {
    row: NanmanShopItem,
    tileLayout: true,
    itemWidth: 180,
    itemHeight: 246,
    horizontalGap: 12,
    verticalGap: 12,
    ...between(530, 0),
  }),
);

/** What the coins of the tribes buy. */
export class NanmanShopView extends viewOf(NanmanShopSkin) {
  override open(): void {
    super.open();
    this.ownPurse.icon = ItemConfig.getItemIcon(ResourceConst.TRIBES) ?? '';
    this.goodsList.refreshList(event()?.shop ?? []);
    this.showPurse();
  }

  /** Prices may be in his reach now, or out of it, and the event may have started. */
  override updateByModel(): void {
    this.showPurse();
    this.goodsList.refreshDataSource();
  }

  private showPurse(): void {
    this.ownPurse.amount = formatStock(getItemCount(ResourceConst.TRIBES));
  }
}
