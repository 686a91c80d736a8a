import { toPairList } from '#common/cells/pairs.ts';
import { hearGains } from '#common/costs/hearGains.ts';
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { getMore } from '#common/items/getMore.ts';
import { getItemCount } from '#common/items/held.ts';
import { itemHead } from '#common/items/nodes.ts';
import { button, commonDlg, costPanels, countChooser } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { heading, timer } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ProductionConfig } from '../ProductionConfig.ts';
import { ProductionConst } from '../ProductionConst.ts';

const ProductInfoSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(9091) },
    windowMiddle(
      'midGrp',
      {},
      itemHead('head', { width: 524 }),
      countChooser('count', {}),
      heading({ width: 524 }, tr(9089), timer('timeLb', { right: 12, top: 4 })),
      group({ width: 524, height: 72 }, costPanels('costs', { centerX: 0, top: 0 })),
    ),
    windowButtons(button('makeBtn', { colour: 'gold', label: tr(9088) })),
  ),
);

/** Orders a product: how many, from what, and how long that takes. */
export class ProductInfoView extends viewOf(ProductInfoSkin) {
  private product = 0;

  private get row() {
    return ProductionConfig.base[this.product];
  }

  protected override childrenCreated(): void {
    this.count.on('change', this.draw, this);
    this.makeBtn.on('tap', this.order, this);
    hearGains(this, () => this.draw());
    fingerWaitsAt(this.makeBtn, 'production_btn');
  }

  override open(product: number): void {
    super.open();
    this.product = product;
    assign(this.count, { most: Number(ProductionConfig.getInitValue('produceMax')), value: 1 });
    this.head.show(Number(this.row?.itemid ?? 0));
    this.draw();
    fitWindow(this.dlg, this.midGrp);
  }

  override updateByModel(): void {
    this.draw();
  }

  private get materials() {
    return toPairList(this.row?.needitem).map(({ k, v }) => [k, v * this.count.value] as const);
  }

  private draw(): void {
    const seconds = Math.ceil((ProductionConfig.getProductItemNeedTime(this.product) * this.count.value) / 1000);
    this.timeLb.text = DateUtils.formatByType(1000 * seconds, 1);
    this.costs.show(this.materials);
    this.makeBtn.grey = !this.costs.enough || (ProductionConfig.getWorkshop()?.getFreeProduceTeamNum() ?? 0) <= 0;
  }

  private order(): void {
    const [missing] = this.materials.find(([id, amount]) => getItemCount(id) < amount) ?? [];
    if (missing) {
      say(9105);
      getMore(missing);
      return;
    }
    fingerTapped('production_btn');
    this.applyFunc(ProductionConst.PRODUCTION_PRODUCT_REQ, this.product, this.count.value);
  }
}
