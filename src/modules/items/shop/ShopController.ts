import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { ShopConst } from './ShopConst.ts';
import { ShopModel } from './ShopModel.ts';
import { ShopProxy } from './ShopProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Shop]: ShopController;
  }
}

/** The shops: one with what every lord needs, one for honour, and one whose wares change. */
export class ShopController extends BaseController<ShopModel> {
  private readonly proxy = new ShopProxy(this);

  constructor() {
    super();
    this.model = new ShopModel(this);
    App.ViewManager.registerAll(views, this);
    this.bindScreens();
    this.bindRequests();
  }

  private bindScreens(): void {
    this.registerFunc(ShopConst.openShopMainView, () => {
      if (AvatarUtil.getIsSysOpen(SystemId.shop)) App.ViewManager.open(ViewConst.ShopMain);
    });
    this.registerFunc(ShopConst.closeShopMainView, () => App.ViewManager.close(ViewConst.ShopMain));
    this.registerFunc(ShopConst.openShopTimer, this.openShopTimer);
    this.registerFunc(ShopConst.closeShopTimer, this.closeShopTimer);
  }

  private bindRequests(): void {
    const { proxy } = this;
    this.registerFunc(ShopConst.SHOP_BUY_REQ, proxy.buy);
    this.registerFunc(ShopConst.SHOP_TIME_BUY_REQ, proxy.buyTimed);
    this.registerFunc(ShopConst.SHOP_TIME_REFRESH_REQ, proxy.refresh);
    this.registerFunc(ShopConst.SHOP_TIME_STATE_REQ, proxy.loadState);
    this.registerFunc(ShopConst.SHOP_TIME_RED_REQ, proxy.seen);
    this.registerFunc(ShopConst.HONORSHOP_LOAD_REQ, proxy.loadHonour);
    this.registerFunc(ShopConst.HONORSHOP_BUY_REQ, proxy.buyHonour);
  }

  // ---- timed shop ----

  private openShopTimer(): void {
    if (!App.TimerManager.isExists(this.checkTime, this)) App.TimerManager.doTimer(1000, 0, this.checkTime, this);
  }

  private closeShopTimer(): void {
    App.TimerManager.remove(this.checkTime, this);
  }

  /** Asks for the next wares when the time of these has run out. */
  private checkTime(): void {
    if (!this.model.isNeedRefresh()) return;
    // The next wares may have come before the reply.
    this.proxy.renewState(() => this.model.isNeedRefresh() && this.closeShopTimer());
  }
}
