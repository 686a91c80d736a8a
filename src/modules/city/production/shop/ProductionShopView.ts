import { hearGains } from '#common/costs/hearGains.ts';
import { priceOf } from '#common/costs/priceOf.ts';
import { commonList } from '#common/lists/nodes.ts';
import { restIfMoved } from '#common/lists/restIfMoved.ts';
import { button, buttonList } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { currenciesOf, showPurses, twoPurses } from '../currencies.ts';
import { ProductionConfig } from '../ProductionConfig.ts';
import { ProductionConst, ProShopCategroy } from '../ProductionConst.ts';
import { ProductionModel } from '../ProductionModel.ts';
import { ThingTab } from '../ThingTab.ts';
import { ProductBuyItemRender } from './ProductBuyItemRender.ts';

const { itemShop, equipShop, bookShop, artifactShop, armorShop, featherShop, godsuit } = ProShopCategroy;

const ProductShopSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('kindTabs', {
    tabType: TabType.SECTAB,
    names: [tr(9063), tr(9065), tr(9064), tr(20535), tr(20546), tr(20548), tr(21075)],
    views: [itemShop, equipShop, bookShop, artifactShop, armorShop, featherShop, godsuit],
    at: [38, 174, 564, 78],
  }),
  twoPurses({ top: 258 }),
  commonList('wares', {
    row: ProductBuyItemRender,
    tileLayout: true,
    itemWidth: 180,
    itemHeight: 246,
    horizontalGap: 12,
    verticalGap: 12,
    ...between(302),
  }),
  emptyNote('emptyGp', { scene: 'goods', title: tr(10614), line: tr(9107) }),
  footer(
    84,
    label({ at: [24, 8, 330, 68], look: 'night s lines', text: tr(20963) }),
    footButtons(12, button('refreshBtn', { colour: 'jade' })),
  ),
);

const heard: readonly (Notice | undefined)[] = [
  ProtoType.PRODUCTION_LOAD_RES,
  ProtoType.PRODUCTION_SHOP_BUY_RES,
  ProtoType.PRODUCTION_UPDATE_PUSH,
  ProtoType.PRODUCTION_SHOP_REFRESH_RES,
];

/** Sells for what comes of things that were taken apart. */
export class ProductionShopView extends viewOf(ProductShopSkin) {
  private category: ProShopCategroy = itemShop;

  protected override childrenCreated(): void {
    this.kindTabs.init(ThingTab);
    this.kindTabs.onSelectHandler = (category) => {
      if (category !== this.category) this.show(category as ProShopCategroy);
    };
    this.refreshBtn.on('tap', () => this.applyFunc(ProductionConst.PRODUCTION_SHOP_REFRESH_REQ, this.category));
    hearGains(this.refreshBtn, () => this.showPrice());
  }

  override open(category: ProShopCategroy = itemShop): void {
    super.open();
    this.show(category);
  }

  /** What the bag tells counts, too. */
  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (model instanceof ProductionModel && !heard.includes(notice)) return;
    const before = this.wares.listData;
    this.show(this.category);
    // The whole page rests: a finger may be on its way to pay for yet others.
    restIfMoved(this, before, this.wares.listData, ({ one }) => one.id);
  }

  private show(category: ProShopCategroy): void {
    this.category = category;
    const workshop = ProductionConfig.getWorkshop();
    const wares = ProductionConfig.getShopListByIdAndType(category, workshop?.shopIds ?? []);
    this.kindTabs.openSeclect(category);
    showPurses([this.secondPurse, this.firstPurse], currenciesOf(category));
    this.wares.refreshList(wares);
    this.emptyGp.visible = wares.length === 0;
    this.refreshBtn.label = App.tr(10447).trim();
    this.showPrice();
  }

  private showPrice(): void {
    const refreshes = ProductionConfig.getWorkshop()?.getNowRefreshNum(this.category);
    const [currency, price] = ProductionConfig.getPriceByNum(refreshes);
    this.refreshBtn.price = priceOf(Number(currency), Number(price));
  }
}
