import { OfferItem } from '#common/goods/OfferItem.ts';
import { ShopTab } from '#common/goods/ShopTab.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';

class ArenaShopItem extends OfferItem {
  protected buy(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_BUY_SHOP_REQ, good);
  }
}

/** Sells for what the arena pays. */
export class ArenaShopView extends ShopTab<ArenaController> {
  protected readonly row = ArenaShopItem;
  protected readonly currency = ResourceConst.ARENACOIN;
  protected offers = () => this.controller.model.getShopGoods();
  protected price = () => ArenaConfig.getArenaShopRefreshCost(this.controller.model.rfn);
  protected refresh = () => this.applyFunc(ArenaConst.ARENA_REFRESH_SHOP_REQ);
}
