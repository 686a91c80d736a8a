import { OfferItem } from '#common/goods/OfferItem.ts';
import { ShopTab } from '#common/goods/ShopTab.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { KingBattleConfig } from '../KingBattleConfig.ts';
import { KingBattleConst } from '../KingBattleConst.ts';
import type { KingBattleController } from '../KingBattleController.ts';

class KingBattleShopItem extends OfferItem {
  protected buy(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.KingBattle, KingBattleConst.KINGBATTLE_SHOP_BUY_REQ, good);
  }
}

/** Sells for what duels bring. */
export class KingBattleShopView extends ShopTab<KingBattleController> {
  protected readonly row = KingBattleShopItem;
  protected readonly currency = ResourceConst.KINGCOIN;
  protected offers = () => this.controller.model.getShopGoods();
  protected price = () => KingBattleConfig.getShopRefreshCost(this.controller.model.rfn);
  protected refresh = () => this.applyFunc(KingBattleConst.KINGBATTLE_SHOP_REFRESH_REQ);
}
