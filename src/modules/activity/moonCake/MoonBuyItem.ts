import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { price } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { festival, whileOn } from './festival.ts';
import { MoonCakeActConst } from './MoonCakeActConst.ts';

const MoonBuyItemSkin = skin(
  { width: 564, height: 132 },
  rowPanel({}),
  itemIcon('itemView', { at: [14, 25, 82] }),
  label('nameLb', { at: [110, 14, 300, 28], look: 'b' }),
  label('descLb', { at: [110, 44, 306, 72], look: 's muted lines', mostLines: 3 }),
  group({ at: [432, 19, 120, 32] }, price('costLb', { centerX: 0, top: 0, look: 'b' })),
  button('buyBtn', { colour: 'blue', label: tr(1550), at: [432, 57, 120, 50] }),
);

/** Something that mooncakes are made of, and its price. */
export class MoonBuyItem extends rowOf(MoonBuyItemSkin)<string> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', () => whileOn(() => this.buy()));
  }

  private get cost() {
    const { costID: k = 0, costNum: v = 0 } = festival()?.actData?.getShopCostData(this.data) ?? {};
    return { k, v };
  }

  protected override dataChanged(): void {
    const { k, v } = this.cost;
    this.itemView.update(Number(this.data), 1);
    this.nameLb.text = ItemConfig.getItemName(this.data);
    this.descLb.text = ItemConfig.getItemData(this.data)?.desc ?? '';
    assign(this.costLb, { icon: ItemConfig.getItemIcon(k) ?? '', text: formatCount(v) });
  }

  private buy(): void {
    // While he is asked, news may put other wares into the row.
    const { data: item } = this;
    askPrice(this.cost, 12138, () =>
      App.ControllerManager.applyFunc(ControllerConst.MoonCakeAct, MoonCakeActConst.CAKE_PURCHASE_REQ, item),
    );
  }
}
