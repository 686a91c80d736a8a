import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { RankConst } from '#modules/chat/rank/RankConst.ts';
import { SocialConst } from '#modules/chat/social/SocialConst.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { MailUtil } from '#modules/mail/mail/MailUtil.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { HomeBottomView } from './HomeBottomView.ts';

const hidePlaces = () => WorldUtils.hideWorldDotUi();

/** Says what it takes if the system is still closed. */
function enter(system: number, show: () => unknown): void {
  if (AvatarUtil.getIsSysOpen(system)) show();
}

function openFriends(bar: HomeBottomView): void {
  bar.closeMore();
  enter(SystemId.friends, () =>
    App.ControllerManager.applyFunc(ControllerConst.Social, SocialConst.openSocialMainView),
  );
}

/** Opens the mail. A player who has only letters gets to them at once. */
function openMail(): void {
  if (MailUtil.getBoxRed() && !MailUtil.getReportRed()) App.ViewManager.show(ViewConst.Mail, ViewConst.MailInbox);
  else App.ViewManager.show(ViewConst.Mail);
}

/** Where the player gets by a tap on each part of the bar. */
export function bindTaps(bar: HomeBottomView): void {
  // Wherever the finger came down.
  bar.city.on('touchEnd', () => bar.switchScene());
  bar.hero.on('tap', () => {
    enter(SystemId.heroes, () => App.ControllerManager.applyFunc(ControllerConst.Hero, HeroConst.openHeroMainView));
  });
  bar.fight.on('tap', () => {
    hidePlaces();
    enter(SystemId.campaign, () => App.ViewManager.show(ViewConst.Battle));
  });
  bar.bag.on('tap', () => {
    App.ViewManager.show(ViewConst.PackMainView);
  });
  bar.mail.on('tap', () => {
    hidePlaces();
    openMail();
  });
  bar.league.on('tap', () => {
    hidePlaces();
    const view = modelOf(ControllerConst.League)?.getLeague() ? ViewConst.LeagueView : ViewConst.LeagueJoin;
    enter(SystemId.alliance, () => App.ViewManager.open(view));
  });
  bar.more.on('tap', () => bar.toggleMore());
  bar.clickGp.on('tap', () => bar.closeMore());
  bar.friends.on('tap', () => openFriends(bar));
  for (const [button, view] of [
    [bar.setting, ViewConst.SetView],
    [bar.help, ViewConst.HelpMain],
  ] as const) {
    button.on('tap', () => {
      hidePlaces();
      bar.closeMore();
      App.ViewManager.open(view);
    });
  }
  bar.rank.on('tap', () => {
    bar.closeMore();
    enter(SystemId.rankings, () => App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.openRankMainView));
  });
}
