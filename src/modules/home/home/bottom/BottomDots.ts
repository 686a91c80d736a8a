/*
 * Works out the red dots of the bottom bar. Each function in `dots` asks the models of one or more
 * modules and writes the answer to its button; it does so only when called, so a dot stays as it
 * is until then. Models that are not there count as nothing new.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MailUtil } from '#modules/mail/mail/MailUtil.ts';
import type { HomeController } from '../HomeController.ts';
import { HomeBottomSkin } from './HomeBottomSkin.ts';

/** Any of these is reason enough to look at the alliance. */
function leagueWaits(): boolean {
  const league = modelOf(ControllerConst.League);
  // Without an alliance the answer is false and none of the rest is asked. Otherwise the first
  // reason that holds ends the search.
  return (
    !!league?.getLeague() &&
    ((league.technologyData?.getRedNum() ?? 0) > 0 ||
      (league.oneWarRed ?? 0) + (league.moreWarRed ?? 0) > 0 ||
      league.getManagerRedNum() > 0 ||
      (league.arenaData?.getRedNum() ?? 0) > 0 ||
      league.getShopRedNum() > 0 ||
      league.getIsHaveCanGetRes() ||
      league.getIsBuildCanDo() ||
      league.getIsTreasureRed() ||
      league.getHasWelfare())
  );
}

/** The red dots of the bar, each from the module to which its button leads. */
export class BottomDots extends viewOf(HomeBottomSkin)<HomeController> {
  protected readonly dots = {
    hero: () => {
      this.hero.dot = (modelOf(ControllerConst.Hero)?.getHeroRedNum() ?? 0) > 0;
    },
    fight: () => {
      this.fight.dot = modelOf(ControllerConst.Battle)?.getRedNum();
    },
    bag: () => {
      const bag = modelOf(ControllerConst.Pack);
      // Equipment and artifacts show in the bag as well: with no new items but 2 new pieces of
      // equipment, 0 + 2 is enough for the dot.
      const gear =
        (modelOf(ControllerConst.Equip)?.getEquipNewNum() ?? 0) +
        (modelOf(ControllerConst.Artifact)?.getArtifactNewNum() ?? 0);
      this.bag.dot = (bag?.getItemNewTotal() ?? 0) + gear > 0;
    },
    mail: () => {
      this.mail.dot = !!MailUtil.getBoxRed() || !!MailUtil.getReportRed();
    },
    league: () => {
      this.league.dot = leagueWaits();
    },
    friends: () => {
      // The entry for friends lies in a menu that is hidden at first, so `more` carries the same
      // dot to lead there.
      this.friends.dot = this.more.dot = modelOf(ControllerConst.Social)?.getCangetGiftNum();
    },
  };
}
