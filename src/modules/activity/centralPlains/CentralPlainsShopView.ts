import { OfferItem } from '#common/goods/OfferItem.ts';
import { ShopTab } from '#common/goods/ShopTab.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { CentralPlainsConfig } from './CentralPlainsConfig.ts';
import { CentralPlainsConst } from './CentralPlainsConst.ts';
import type { CentralPlainsController } from './CentralPlainsController.ts';

class CentralPlainsShopItem extends OfferItem {
  protected buy(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.CentralPlains, CentralPlainsConst.PLAINS_PURCHASE_REQ, good);
  }
}

/** Sells for what the battlefield pays. */
export class CentralPlainsShopView extends ShopTab<CentralPlainsController> {
  protected readonly row = CentralPlainsShopItem;
  protected readonly currency = ResourceConst.MATCH;
  protected offers = () => this.controller.model.getShopGoods();
  protected price = () => CentralPlainsConfig.getShopRefreshCost(this.controller.model.rs);
  protected refresh = () => this.applyFunc(CentralPlainsConst.PLAINS_REFRESH_STORE_REQ);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.page.tip = App.tr(20796);
  }
}
