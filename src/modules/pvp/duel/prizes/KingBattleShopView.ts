import { OfferItem } from '#common/goods/OfferItem.ts';
import { offersPage } from '#common/goods/OffersPage.ts';
import { skin } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { KingBattleConfig } from '../KingBattleConfig.ts';
import { KingBattleConst } from '../KingBattleConst.ts';
import type { KingBattleController } from '../KingBattleController.ts';

export class KingBattleShopItem extends OfferItem {
  protected buy(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.KingBattle, KingBattleConst.KINGBATTLE_SHOP_BUY_REQ, good);
  }
}

const KingBattleShopSkin = skin(
  { width: '100%', height: '100%' },
  offersPage('page', { row: KingBattleShopItem, currency: ResourceConst.KINGCOIN }),
);

/** Sells for what duels bring. */
export class KingBattleShopView extends viewOf(KingBattleShopSkin)<KingBattleController> {
  protected override childrenCreated(): void {
    this.page.onRefresh = () => this.applyFunc(KingBattleConst.KINGBATTLE_SHOP_REFRESH_REQ);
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
    this.page.show(model.getShopGoods(), KingBattleConfig.getShopRefreshCost(model.rfn));
  }
}
