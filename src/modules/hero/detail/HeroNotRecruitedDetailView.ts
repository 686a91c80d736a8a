import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { UnRecruitHeroAttrView } from '../attributes/UnRecruitHeroAttrView.ts';
import type { HeroController } from '../HeroController.ts';
import { UnRecruitHeroSkillView } from '../skills/UnRecruitHeroSkillView.ts';
import { playVoice } from '../widgets/heroName.ts';
import { HeroDetailSkin } from './HeroDetailSkin.ts';

/** The page of a hero whom the player does not have: what he would be, and how far his pieces are. */
export class HeroNotRecruitedDetailView extends viewOf(HeroDetailSkin)<HeroController> {
  protected override _commGroups = ['release_heroview', 'release_herodetail', 'release_hero'];

  protected override childrenCreated(): void {
    const { ViewManager } = App;
    const page = ViewConst.HeroNotRecruitedDetail;
    ViewManager.registerSub(page, ViewConst.UnRecruitHeroAttrView, { UnRecruitHeroAttrView }, this.tabGp);
    ViewManager.registerSub(page, ViewConst.UnRecruitHeroSkillView, { UnRecruitHeroSkillView }, this.tabGp);
    this.tabs.views = [ViewConst.UnRecruitHeroAttrView, ViewConst.UnRecruitHeroSkillView];
    this.tabs.names = [App.tr(10017), App.tr(10020)];
    this.ownGp.visible = false;
    this.heroList.onSelect = (hero) => {
      this.controller.model.unHeroId = hero.id;
      playVoice(hero);
    };
    this.veinBtn.on('tap', () => ViewManager.open(ViewConst.HeroVeinView, true));
    this.storyBtn.on('tap', () => ViewManager.open(ViewConst.HeroLife, this.controller.model.unHeroId, true));
  }

  override open(): void {
    super.open();
    this.updateByModel();
    this.heroList.scrollToItem(this.controller.model.getUnRecruitHero());
    this.tabs.openSeclectView(this.tabs.getCurView());
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const hero = model.getUnRecruitHero();
    this.heroList.refreshList(model.getUnRecruitedHerosInView());
    if (hero) this.portrait.show(hero, hero.getSc());
  }
}
