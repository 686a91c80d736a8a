import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { EmbattleConst } from '#modules/fight/embattle/EmbattleConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { HomeHeadView } from './HomeHeadView.ts';

const hidePlaces = () => WorldUtils.hideWorldDotUi();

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
  bar.unfoldBtn.on('tap', () => App.ViewManager.open(ViewConst.HomeActIconView));
}
