import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { fingerTapped } from '#common/guide.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityConst } from '#modules/activity/activity/ActivityConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { EmbattleConst } from '#modules/fight/embattle/EmbattleConst.ts';
import { ShopConst } from '#modules/items/shop/ShopConst.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { HomeHeadView } from './HomeHeadView.ts';

const hidePlaces = () => WorldUtils.hideWorldDotUi();

const helpAll = 2;
const everybody = 1;

/** Leads to a hub of events, if there are any. */
function openHub(bar: HomeHeadView, system: number, hub: ActivityType, show: () => unknown): void {
  if (!AvatarUtil.getIsSysOpen(system)) return;
  if (bar.eventsOf(hub).length > 0) show();
  else say(1411);
}

function openTalents(): void {
  if (!AvatarUtil.getIsSysOpen(SystemId.talents)) return;
  if (AvatarConfig.getIsTalentPageUnLocked(0)) App.ViewManager.open(ViewConst.TalentListView);
  else say(10335, AvatarConfig.talentOpen[0]);
}

/** Where the player gets by a tap on each part of the bar. */
export function bindTaps(bar: HomeHeadView): void {
  bar.avatarHead.on('tap', () => {
    hidePlaces();
    App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.openAvatarMainView);
  });
  bar.shiliGp.on('tap', () => App.ViewManager.open(ViewConst.AvatarDetailView));
  bar.vipBtn.on('tap', () => {
    hidePlaces();
    App.ViewManager.open(ViewConst.VipPrivilege);
  });
  bar.coinBtn.on('tap', () => {
    hidePlaces();
    App.ViewManager.open(ViewConst.CurrencyConversion);
  });
  bar.goldBtn.on('tap', () => {
    if (!AvatarUtil.getIsSysOpen(SystemId.topUp)) return;
    hidePlaces();
    checkFirstGift();
  });
  bar.xjlGrp.on('tap', () => {
    if (bar.currentState !== 'world') return;
    hidePlaces();
    App.ViewManager.open(ViewConst.BuyOrderView);
  });
  bar.gainGropp.on('tap', () => App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openGainView));

  bar.activity.on('tap', () =>
    openHub(bar, SystemId.eventHub, ActivityType.ACTIVITY, () => {
      App.ViewManager.open(ViewConst.ActivityMain);
      fingerTapped('activity_enter_btn');
    }),
  );
  bar.welfare.on('tap', () =>
    openHub(bar, SystemId.welfareHub, ActivityType.WELFARE, () => {
      App.ControllerManager.applyFunc(ControllerConst.Activity, ActivityConst.openWelfareMain);
      fingerTapped('welfare_enter_btn');
    }),
  );
  bar.shop.on('tap', () => {
    App.ControllerManager.applyFunc(ControllerConst.Shop, ShopConst.openShopMainView);
    void platform.fireEvent(FireEventType.COLLECT, CollectConst.CONTENTVIEW);
  });
  bar.talentBtn.on('tap', openTalents);
  bar.helpBtn.on('tap', () =>
    App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_GIVE_ASSISTANCE_REQ, helpAll, everybody),
  );
  bar.overViewGp.on('tap', () => {
    App.ViewManager.open(ViewConst.OverView);
    bar.overViewGp.visible = false;
  });
  bar.unfoldBtn.on('tap', () => bar.openHomeActIconView());
}
