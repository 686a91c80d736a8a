import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import type { SignInfo } from '#common/bars/RoundSign.ts';
import { fingerTapped } from '#common/guide.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityConst } from '#modules/activity/activity/ActivityConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { ShopConst } from '#modules/items/shop/ShopConst.ts';
import { closedUntil } from './closedUntil.ts';

export type Hub = 'activity' | 'welfare' | 'shop';

const eventsOf = (type: ActivityType) => ActivityUtil.getActivityList(type) ?? [];

/** Something in a hub of events can be claimed or done. */
export const hasNews = (type: ActivityType): boolean => eventsOf(type).some(({ red }) => red > 0);

/** Leads to a hub of events, if there are any. */
function openHub(system: number, type: ActivityType, show: () => unknown): void {
  if (!AvatarUtil.getIsSysOpen(system)) return;
  if (eventsOf(type).length > 0) show();
  else say(1411);
}

function openEvents(): void {
  openHub(SystemId.eventHub, ActivityType.ACTIVITY, () => {
    App.ViewManager.open(ViewConst.ActivityMain);
    fingerTapped('activity_enter_btn');
  });
}

function openBenefits(): void {
  openHub(SystemId.welfareHub, ActivityType.WELFARE, () => {
    App.ControllerManager.applyFunc(ControllerConst.Activity, ActivityConst.openWelfareMain);
    fingerTapped('welfare_enter_btn');
  });
}

function openShop(): void {
  App.ControllerManager.applyFunc(ControllerConst.Shop, ShopConst.openShopMainView);
  void platform.fireEvent(FireEventType.COLLECT, CollectConst.CONTENTVIEW);
}

/** The three ways that every lord has, with `news` of the two hubs of events. */
export const hubSigns = (news: Readonly<Record<'activity' | 'welfare', boolean>>): (SignInfo & { name: Hub })[] => [
  {
    name: 'activity',
    icon: 'icon/firework',
    medal: 'red',
    text: App.tr(1682),
    dot: news.activity,
    until: closedUntil(SystemId.eventHub),
    open: openEvents,
  },
  {
    name: 'welfare',
    icon: 'icon/gift',
    medal: 'jade',
    text: App.tr(1683),
    dot: news.welfare,
    until: closedUntil(SystemId.welfareHub),
    open: openBenefits,
  },
  {
    name: 'shop',
    icon: 'icon/market',
    medal: 'night',
    text: App.tr(1684),
    open: openShop,
    dot: (modelOf(ControllerConst.Shop)?.getRedNum() ?? 0) > 0,
    until: closedUntil(SystemId.shop),
  },
];
