import { toPair } from '#common/cells/pairs.ts';
import { showPrice } from '#common/costs/priceOf.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { commIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ArtifactConfig } from '#modules/equip/artifact/ArtifactConfig.ts';
import { ProductionConfig, type Ware } from '../ProductionConfig.ts';
import { ProductionConst } from '../ProductionConst.ts';

const ProductBuyItemSkin = skin(
  { width: 180, height: 246 },
  rowPanel({}),
  label('nameLb', { at: [8, 8, 164, 44], look: 'c s b lines', mostLines: 2 }),
  commIcon('itemView', { at: [42, 60, 96, 96] }),
  button('buyBtn', { colour: 'blue', at: [12, 182, 156, 50] }),
);

/** A ware of the workshop's shop: each can be bought once. */
export class ProductBuyItemRender extends rowOf(ProductBuyItemSkin)<Ware> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  protected override dataChanged(): void {
    const { one, isbuy, qua } = this.data;
    const { k: id, v: c } = toPair(one.shopnum);
    const { k: currency, v: amount } = toPair(one.cost);
    const quality = ArtifactConfig.getBaseData(id) ? ArtifactConfig.getBaseQualityByID(id) : qua;
    const serverVo = ProductionConfig.getWorkshop()?.getEquipData(one.id) ?? undefined;
    this.nameLb.textFlow = [{ text: ItemConfig.getItemName(id), colour: nameColour(undefined, quality, true) }];
    this.itemView.data = { item: { id, c }, showNum: true, showLeftIcon: true, serverVo };
    showPrice(this.buyBtn, currency, amount, isbuy ? App.tr(20885) : undefined);
  }

  private buy(): void {
    const { k: currency, v: amount } = toPair(this.data.one.cost);
    if (getItemCount(currency) < amount) say(9067, ItemConfig.getItemName(currency));
    else
      App.ControllerManager.applyFunc(
        ControllerConst.Production,
        ProductionConst.PRODUCTION_SHOP_BUY_REQ,
        this.data.one.id,
      );
  }
}
