import { OfferItem } from '#common/goods/OfferItem.ts';
import { offersPage } from '#common/goods/OffersPage.ts';
import { skin } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';

export class ArenaShopItem extends OfferItem {
  protected buy(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_BUY_SHOP_REQ, good);
  }
}

const ArenaShopSkin = skin(
  { width: '100%', height: '100%' },
  offersPage('page', { row: ArenaShopItem, currency: ResourceConst.ARENACOIN }),
);

/** Sells for what the arena pays. */
export class ArenaShopView extends viewOf(ArenaShopSkin)<ArenaController> {
  protected override childrenCreated(): void {
    this.page.onRefresh = () => this.applyFunc(ArenaConst.ARENA_REFRESH_SHOP_REQ);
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
    const { model } = this.controller;
    this.page.show(model.getShopGoods(), ArenaConfig.getArenaShopRefreshCost(model.rfn));
  }
}
