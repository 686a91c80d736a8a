/*
 * Fills the common shop tab with the expedition's wares, currency and refresh request. The wares
 * and the number of refreshes are held by the model, not by this view.
 */
import { priceAfter } from '#common/goods/offers.ts';
import { ShopTab } from '#common/goods/ShopTab.ts';
import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { PassGeneralConfig } from '../PassGeneralConfig.ts';
import { PassGeneralConst } from '../PassGeneralConst.ts';
import type { PassGeneralController } from '../PassGeneralController.ts';
import { PassGeneralShopItem } from './PassGeneralShopItem.ts';

/** Sells for what expeditions bring, and gets new wares for a price that grows. */
export class PassGeneralShopView extends ShopTab<PassGeneralController> {
  protected readonly row = PassGeneralShopItem;
  protected readonly currency = ResourceConst.KGCOIN;
  /**
   * A function, as is the price below: each call reads the model anew, so new wares and a higher
   * refresh count are seen without being handed over.
   */
  protected offers = () => this.controller.model.shopGoodsList;
  protected price = () => priceAfter(PassGeneralConfig.refCost, this.controller.model.hasRefreshNum);
  protected refresh = () => this.applyFunc(PassGeneralConst.EXPEDITE_REFRESH_REQ);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.page.tip = App.tr(1206);
  }
}
