import { offersPage } from '#common/goods/OffersPage.ts';
import { priceAfter } from '#common/goods/offers.ts';
import { registerClass } from '#engine/classes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { PassGeneralConfig } from '../PassGeneralConfig.ts';
import { PassGeneralConst } from '../PassGeneralConst.ts';
import type { PassGeneralController } from '../PassGeneralController.ts';
import { PassGeneralShopItem } from './PassGeneralShopItem.ts';

const PassGeneralShopSkin = skin(
  { width: '100%', height: '100%' },
  offersPage('page', { row: PassGeneralShopItem, currency: ResourceConst.KGCOIN, tip: tr(1206) }),
);

/** Sells for what expeditions bring, and gets new wares for a price that grows. */
export class PassGeneralShopView extends viewOf(PassGeneralShopSkin)<PassGeneralController> {
  protected override childrenCreated(): void {
    this.page.onRefresh = () => this.applyFunc(PassGeneralConst.EXPEDITE_REFRESH_REQ);
  }

  override open(): void {
    super.open();
    this.draw();
  }

  override updateByModel(model: BaseModel): void {
    if (model === this.controller.model) this.draw();
    else this.page.balancesChanged();
  }

  private draw(): void {
    const { shopGoodsList, hasRefreshNum } = this.controller.model;
    this.page.show(shopGoodsList, priceAfter(PassGeneralConfig.refCost, hasRefreshNum));
  }
}

registerClass('PassGeneralShopView', PassGeneralShopView);
