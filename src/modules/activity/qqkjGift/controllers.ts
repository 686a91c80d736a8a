import { QQKJPlatform } from '#boot/platform/tov/QQKJPlatform.ts';
import type { Membership } from '#boot/platform/tov/sdk.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { addEventPage } from '../activity/pages.ts';
import './privilegeTab.ts';
import { QQKJEverydayGiftModel, QQKJGiftModel, QQKJUpgradeGiftModel } from './models.ts';
import type { QQKJEverydayGiftView } from './QQKJEverydayGiftView.ts';
import { memberText, QQKJEverydayGiftConst, QQKJGiftConst, QQKJUpgradeGiftConst } from './QQKJGiftConst.ts';
import { QQKJGiftView } from './QQKJGiftView.ts';
import { QQKJUpgradeGiftView } from './QQKJUpgradeGiftView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.QQKJGift]: QQKJGiftController;
    [ControllerConst.QQKJUpgradeGift]: QQKJUpgradeGiftController;
    [ControllerConst.QQKJEverydayGift]: QQKJEverydayGiftController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.QQKJGiftView]: QQKJGiftView;
    [ViewConst.QQKJUpgradeGiftView]: QQKJUpgradeGiftView;
    [ViewConst.QQKJEverydayGiftView]: QQKJEverydayGiftView;
  }
}

const claimed = 7307;

class QQKJGiftProxy extends ActivityBaseProxy<QQKJGiftController> {
  tell = (record: Membership) => this.act('YELLOW_USER_REQ', { yuv: memberText(record) });
  take = (type: number) => this.act('YELLOW_REWARD_REQ', { type }, claimed);
}

/** Gifts for the members of the Qzone. */
export class QQKJGiftController extends BaseController<QQKJGiftModel> {
  constructor() {
    super();
    this.model = new QQKJGiftModel();
    addEventPage(ViewConst.QQKJGiftView, { QQKJGiftView });
    const proxy = new QQKJGiftProxy(this);
    this.registerFunc(QQKJGiftConst.GET_VIP, this.getVip);
    this.registerFunc(QQKJGiftConst.BUY_VIP, this.buyVip);
    this.registerFunc(QQKJGiftConst.YELLOW_USER_REQ, proxy.tell);
    this.registerFunc(QQKJGiftConst.YELLOW_REWARD_REQ, proxy.take);
  }

  /** Other channels than the space itself know nothing of members. */
  private getVip(): void {
    if (!(platform instanceof QQKJPlatform)) return;
    platform.getVip((record) => {
      const { QQKJUpgradeGift, QQKJEverydayGift } = ControllerConst;
      this.applyFunc(QQKJGiftConst.YELLOW_USER_REQ, record);
      this.applyControllerFunc(QQKJUpgradeGift, QQKJUpgradeGiftConst.YELLOWAVAUP_USER_REQ, record);
      this.applyControllerFunc(QQKJEverydayGift, QQKJEverydayGiftConst.YELLOWDAYLV_USER_REQ, record);
      this.model.updateActivityByServer({ vipData: record });
      this.model.notify();
      App.ControllerManager.getControllerModel(QQKJUpgradeGift)?.notify();
    });
  }

  private buyVip(): void {
    if (platform instanceof QQKJPlatform) platform.buyVip(() => this.getVip());
  }
}

class QQKJUpgradeGiftProxy extends ActivityBaseProxy<QQKJUpgradeGiftController> {
  tell = (record: Membership) => this.act('YELLOWAVAUP_USER_REQ', { yuv: memberText(record) });
  take = (target: number) => this.act('YELLOWAVAUP_REWARD_REQ', { target }, claimed);
}

/** Gifts for the levels that members reach. */
export class QQKJUpgradeGiftController extends BaseController<QQKJUpgradeGiftModel> {
  constructor() {
    super();
    this.model = new QQKJUpgradeGiftModel();
    addEventPage(ViewConst.QQKJUpgradeGiftView, { QQKJUpgradeGiftView });
    const proxy = new QQKJUpgradeGiftProxy(this);
    this.registerFunc(QQKJUpgradeGiftConst.YELLOWAVAUP_USER_REQ, proxy.tell);
    this.registerFunc(QQKJUpgradeGiftConst.YELLOWAVAUP_REWARD_REQ, proxy.take);
  }
}

class QQKJEverydayGiftProxy extends ActivityBaseProxy<QQKJEverydayGiftController> {
  tell = (record: Membership) => this.request('YELLOWDAYLV_USER_REQ', { yuv: memberText(record) });
  take = () => this.act('YELLOWDAYLV_REWARD_REQ', {}, claimed);
}

/** A gift for each day, by the level of the member. It has a tab among the privileges. */
export class QQKJEverydayGiftController extends BaseController<QQKJEverydayGiftModel> {
  constructor() {
    super();
    this.model = new QQKJEverydayGiftModel();
    const proxy = new QQKJEverydayGiftProxy(this);
    this.registerFunc(QQKJEverydayGiftConst.YELLOWDAYLV_USER_REQ, proxy.tell);
    this.registerFunc(QQKJEverydayGiftConst.YELLOWDAYLV_REWARD_REQ, proxy.take);
  }
}
