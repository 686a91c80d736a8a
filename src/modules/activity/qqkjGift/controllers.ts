import { QQKJPlatform } from '#boot/platform/tov/QQKJPlatform.ts';
import type { Membership } from '#boot/platform/tov/sdk.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { eventController } from '../activity/eventController.ts';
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

class QQKJGiftProxy extends ActivityBaseProxy<QQKJGiftModel> {
  tell = (record: Membership) => this.act('YELLOW_USER_REQ', { yuv: memberText(record) });
  take = (type: number) => this.act('YELLOW_REWARD_REQ', { type }, claimed);

  /** Other channels than the space itself know nothing of members. */
  getVip = (): void => {
    if (!(platform instanceof QQKJPlatform)) return;
    platform.getVip((record) => {
      const { QQKJUpgradeGift, QQKJEverydayGift } = ControllerConst;
      this.tell(record);
      this.applyControllerFunc(QQKJUpgradeGift, QQKJUpgradeGiftConst.YELLOWAVAUP_USER_REQ, record);
      this.applyControllerFunc(QQKJEverydayGift, QQKJEverydayGiftConst.YELLOWDAYLV_USER_REQ, record);
      this.model.updateActivityByServer({ vipData: record });
      this.model.notify();
      App.ControllerManager.getControllerModel(QQKJUpgradeGift)?.notify();
    });
  };

  buyVip = (): void => {
    if (platform instanceof QQKJPlatform) platform.buyVip(() => this.getVip());
  };
}

/** Gifts for the members of the Qzone. */
export class QQKJGiftController extends eventController(QQKJGiftModel, QQKJGiftConst, QQKJGiftProxy, (event) => ({
  GET_VIP: event.getVip,
  BUY_VIP: event.buyVip,
  YELLOW_USER_REQ: event.tell,
  YELLOW_REWARD_REQ: event.take,
})) {}

addEventPage(ViewConst.QQKJGiftView, { QQKJGiftView });

/** Gifts for the levels that members reach. */
export class QQKJUpgradeGiftController extends eventController(QQKJUpgradeGiftModel, QQKJUpgradeGiftConst, (event) => ({
  YELLOWAVAUP_USER_REQ: (record) => event.act('YELLOWAVAUP_USER_REQ', { yuv: memberText(record) }),
  YELLOWAVAUP_REWARD_REQ: (target) => event.act('YELLOWAVAUP_REWARD_REQ', { target }, claimed),
})) {}

addEventPage(ViewConst.QQKJUpgradeGiftView, { QQKJUpgradeGiftView });

class QQKJEverydayGiftProxy extends ActivityBaseProxy<QQKJEverydayGiftModel> {
  tell = (record: Membership) => this.requestOnce('YELLOWDAYLV_USER_REQ', { yuv: memberText(record) });
  take = () => this.act('YELLOWDAYLV_REWARD_REQ', {}, claimed);
}

/** A gift for each day, by the level of the member. It has a tab among the privileges. */
export class QQKJEverydayGiftController extends eventController(
  QQKJEverydayGiftModel,
  QQKJEverydayGiftConst,
  QQKJEverydayGiftProxy,
  (event) => ({
    YELLOWDAYLV_USER_REQ: event.tell,
    YELLOWDAYLV_REWARD_REQ: event.take,
  }),
) {}
