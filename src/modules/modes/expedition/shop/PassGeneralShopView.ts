import { costType } from '#common/alerts/costType.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { registerClass } from '#engine/classes.ts';
import { purse } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { PassGeneralConfig } from '../PassGeneralConfig.ts';
import { PassGeneralConst } from '../PassGeneralConst.ts';
import type { PassGeneralController } from '../PassGeneralController.ts';
import { PassGeneralShopItem } from './PassGeneralShopItem.ts';

const edge = 6;
const PassGeneralShopSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { right: 38, top: 179, height: 34, flow: 'row', gap: 10 },
    purse('coinPurse', { icon: 'icon/coin', plus: true }),
    purse('medalPurse', {}),
  ),
  commonList('goodsGp', {
    left: 38 - edge,
    width: 564 + 2 * edge,
    top: 228,
    bottom: 132,
    row: PassGeneralShopItem,
    tileLayout: true,
    itemWidth: 180,
    itemHeight: 246,
    horizontalGap: 12,
    verticalGap: 12,
    padding: edge,
  }),
  label('tipLb', { left: 38, bottom: 60, width: 340, height: 60, look: 's muted lines', text: tr(1206) }),
  button('refreshBtn', { colour: 'jade', right: 38, bottom: 60, width: 206, height: 60 }),
);

/** Sells for what expeditions bring, and gets new wares for a price that grows. */
export class PassGeneralShopView extends viewOf(PassGeneralShopSkin)<PassGeneralController> {
  protected override childrenCreated(): void {
    this.refreshBtn.on('tap', this.refresh, this);
    this.coinPurse.on('tap', () => App.ViewManager.open(ViewConst.CurrencyConversion));
    this.medalPurse.icon = ItemConfig.getItemIcon(ResourceConst.KGCOIN) ?? '';
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const [item, price] = this.refreshCost;
    this.coinPurse.amount = formatStock(getItemCount(ResourceConst.COIN));
    this.medalPurse.amount = formatStock(getItemCount(ResourceConst.KGCOIN));
    this.refreshBtn.label = App.tr(price > 0 ? 10447 : 1214);
    const icon = ItemConfig.getItemIcon(item) ?? '';
    this.refreshBtn.price = price > 0 ? { icon, amount: formatCount(price) } : undefined;
    this.goodsGp.refreshList(this.controller.model.shopGoodsList);
  }

  private get refreshCost(): readonly [item: number, price: number] {
    const { refCost } = PassGeneralConfig;
    const [item = 0, price = 0] = (refCost[this.controller.model.hasRefreshNum] ?? refCost.at(-1) ?? []).map(Number);
    return [item, price || 0];
  }

  private refresh(): void {
    const [item, cost] = this.refreshCost;
    const handler = () => this.applyFunc(PassGeneralConst.EXPEDITE_REFRESH_REQ);
    if (cost <= 0) {
      handler();
      return;
    }
    const costTp = item === ResourceConst.COIN ? costType.COIN : costType.GOLD;
    const content = App.tr(1211, `${formatCount(cost)} ${ItemConfig.getItemName(item)}`);
    App.ViewManager.open(ViewConst.CommonAlert, { content, cost, costTp, handler });
  }
}

registerClass('PassGeneralShopView', PassGeneralShopView);
