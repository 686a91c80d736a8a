import { askMoney } from '#common/alerts/askPrice.ts';
import type { Pair } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { itemIcon } from '#common/items/nodes.ts';
import { button } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { fitPack, marksToTop } from '../marks.ts';
import { passOf } from '../passOf.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { WarOrderConst } from '../WarOrderConst.ts';

const WarOrderLvUpItemSkin = skin(
  { width: 564, height: 116 },
  rowPanel({}),
  itemIcon('iconView', { at: [14, 14, 88, 88], showNum: true }),
  label('nameLb', { at: [116, 14, 290, 30], look: 'b' }),
  label('descLb', { at: [116, 44, 290, 60], look: 's muted lines' }),
  line({ at: [412, 12, 140, 34] }, image('costImg', { width: 28 }), label('costLb', { look: 'b' })),
  button('buyBtn', { at: [412, 50, 140, 52], colour: 'blue', label: tr(10385) }),
);

const packOf = (id: number) => ({ marks: WarOrderConfig.getShopNum(id).v, price: WarOrderConfig.getShopCost(id).v });

/** What an offer brings and costs now. */
function offerOf(id: number): { readonly thing: Pair; readonly cost: Pair } {
  const { level = 0, exp = 0 } = passOf() ?? {};
  const needs = WarOrderConfig.getVerLevels().map((row) => row.exp);
  const shop = WarOrderConfig.getShopIds().map(packOf);
  const { marks, price } = fitPack(packOf(id), shop, marksToTop(needs, level, exp));
  return {
    thing: { ...WarOrderConfig.getShopNum(id), v: marks },
    cost: { ...WarOrderConfig.getShopCost(id), v: price },
  };
}

/** Progress for a price, by its id in the shop. */
export class WarOrderLvUpItem extends rowOf(WarOrderLvUpItemSkin)<number> {
  protected override childrenCreated(): void {
    this.buyBtn.on('tap', this.buy, this);
  }

  protected override dataChanged(): void {
    const { thing, cost } = offerOf(this.data);
    this.iconView.update(thing.k, thing.v);
    this.nameLb.text = ItemConfig.getItemName(thing.k);
    this.descLb.text = ItemConfig.getItemData(thing.k)?.desc ?? '';
    this.costImg.source = ItemConfig.getItemIcon(cost.k) ?? '';
    this.costLb.text = this.buyBtn.does = formatCount(cost.v);
    this.buyBtn.enabled = WarOrderConfig.getVerLevel(passOf()?.level ?? -1) !== undefined;
  }

  private buy(): void {
    if ((passOf()?.level ?? 0) >= WarOrderConfig.getMaxLevel()) {
      say(20976);
      return;
    }
    // While he is asked, news may put another offer into the row.
    const { data: offer } = this;
    askMoney(
      () => offerOf(offer).cost,
      20967,
      () => App.ControllerManager.applyFunc(ControllerConst.WarOrder, WarOrderConst.WARORDER_BUY_REQ, offer),
    );
  }
}
