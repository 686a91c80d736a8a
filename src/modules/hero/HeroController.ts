import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { HeroConst } from './hero/HeroConst.ts';
import { RecruitProxy } from './recruit/RecruitProxy.ts';
import { views } from './views.ts';
import './hero/building.ts';
import './hero/lordDetails.ts';
import './recruit/idleHints.ts';
import { HeroModel } from './hero/HeroModel.ts';
import { HeroProxy } from './hero/HeroProxy.ts';
import './share/shares.ts';
import './widgets/itemKind.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Hero]: HeroController;
  }
}

/** The functions that open and close each screen. */
const screens = [
  [HeroConst.openHeroMainView, HeroConst.closeHeroMainView, ViewConst.HeroMain],
  [HeroConst.openHeroDetailView, HeroConst.closeHeroDetailView, ViewConst.HeroDetail],
  [HeroConst.openRecruitHeroView, HeroConst.closeRecruitHeroView, ViewConst.RecruitHeroView],
  [HeroConst.openRecruitAwardView, HeroConst.closeRecruitAwardView, ViewConst.RecruitAwardView],
  [HeroConst.openRecruitPoolPreView, HeroConst.closeRecruitPoolPreView, ViewConst.RecruitPoolPreView],
] as const;

/** Heroes: winning them in the tavern, and raising them. */
export class HeroController extends BaseController<HeroModel> {
  constructor() {
    super();
    this.model = new HeroModel(this);
    App.ViewManager.registerAll(views, this);
    for (const [open, close, view] of screens) {
      this.registerFunc(open, () => App.ViewManager.open(view));
      this.registerFunc(close, () => App.ViewManager.close(view));
    }
    this.bindHeroes(new HeroProxy(this));
    this.bindTavern(new RecruitProxy(this));
  }

  private bindHeroes(proxy: HeroProxy): void {
    this.registerFunc(HeroConst.HERO_LOAD_REQ, proxy.load);
    this.registerFunc(HeroConst.HERO_USE_ITEM_UPGRADE_REQ, proxy.levelUp);
    this.registerFunc(HeroConst.HERO_EXERCISE_REQ, proxy.exercise);
    this.registerFunc(HeroConst.HERO_ADVANCE_REQ, proxy.advance);
    this.registerFunc(HeroConst.HERO_STAR_ACTIVATE_REQ, proxy.lightSoulPoint);
    this.registerFunc(HeroConst.HERO_STAR_BREAK_REQ, proxy.breakStar);
    this.registerFunc(HeroConst.HERO_SKILL_EXERCISE_REQ, proxy.raiseSkill);
    this.registerFunc(HeroConst.HERO_FETTER_REQ, proxy.raiseBond);
    this.registerFunc(HeroConst.HERO_GET_LIFEAWARD_REQ, proxy.claimBiography);
    this.registerFunc(HeroConst.HERO_MERIDIANS_REQ, proxy.openMeridian);
    this.registerFunc(HeroConst.HERO_MERIDIANS_MATERIAL_REQ, proxy.makeMaterial);
    this.registerFunc(HeroConst.HERO_FRAGMENT_EXCHANGE_REQ, proxy.exchangePieces);
    this.registerFunc(HeroConst.HERO_COMPOUND_REQ, proxy.compound);
    this.registerFunc(HeroConst.HERO_BATTLEARRAY_SAVE_REQ, proxy.saveLineUp);
    this.registerFunc(HeroConst.HERO_SHARE_REQ, proxy.share);
    this.registerFunc(HeroConst.HERO_LOOK_INFO_REQ, proxy.look);
    this.registerFunc(HeroConst.HERO_SKILL_POINT_RECOVER_REQ, proxy.recoverSkillPoints);
    this.registerFunc(HeroConst.HERO_REBIRTH_REQ, proxy.rebirth);
    this.registerFunc(HeroConst.HERO_TROOPS_FILL_REQ, proxy.fillTroops);
    this.registerFunc(HeroConst.HERO_SORT_REQ, proxy.storeOrder);
  }

  private bindTavern(proxy: RecruitProxy): void {
    this.registerFunc(HeroConst.LOAD_RECRUIT_REQ, proxy.load);
    this.registerFunc(HeroConst.RECRUIT_HERO_REQ, proxy.draw);
    this.registerFunc(HeroConst.RECRUIT_GET_AWARD_REQ, proxy.takeTrial);
  }
}
