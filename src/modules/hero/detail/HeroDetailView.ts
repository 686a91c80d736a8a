import { fingerAt } from '#common/guide.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { HeroAttrView } from '../attributes/HeroAttrView.ts';
import { HeroFetterView } from '../bonds/HeroFetterView.ts';
import { HeroExerciseView } from '../exercise/HeroExerciseView.ts';
import type { HeroController } from '../HeroController.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { HeroSkillView } from '../skills/HeroSkillView.ts';
import { HeroStarSoulView } from '../souls/HeroStarSoulView.ts';
import { playVoice } from '../widgets/heroName.ts';
import { gearState, gearTapped, relicState, relicTapped } from './gearSlots.ts';
import { HeroDetailSkin } from './HeroDetailSkin.ts';

const tabs = [
  { view: ViewConst.HeroAttr, name: 10017, help: ViewMapingIndex.HeroAttr, system: 0, dot: 'getAttrRedNum' },
  {
    view: ViewConst.HeroExercise,
    name: 10018,
    help: ViewMapingIndex.HeroExercise,
    system: SystemId.heroPractice,
    dot: 'getExeRedNum',
  },
  {
    view: ViewConst.HeroStarSoul,
    name: 10019,
    help: ViewMapingIndex.HeroStarSoul,
    system: SystemId.starSouls,
    dot: 'getStarRedNum',
  },
  {
    view: ViewConst.HeroSkill,
    name: 10020,
    help: ViewMapingIndex.HeroSkill,
    system: SystemId.heroSkills,
    dot: 'getSkillRedNum',
  },
  {
    view: ViewConst.HeroFetter,
    name: 10021,
    help: ViewMapingIndex.HeroFetter,
    system: SystemId.bonds,
    dot: 'getFetterRedNum',
  },
] as const;

/** Advances and star breaks have a celebration instead. */
const flashing: readonly Notice[] = [
  ProtoType.HERO_USE_ITEM_UPGRADE_RES,
  ProtoType.HERO_EXERCISE_RES,
  ProtoType.HERO_STAR_ACTIVATE_RES,
  ProtoType.HERO_SKILL_EXERCISE_RES,
  ProtoType.HERO_FETTER_RES,
];

/** The page of the selected hero: what he wears, and a tab for each way in which he grows. It remembers its tab. */
export class HeroDetailView extends viewOf(HeroDetailSkin)<HeroController> {
  protected override _commGroups = ['release_heroview', 'release_herodetail', 'release_hero'];
  private tab: number = ViewConst.HeroAttr;

  private get slots() {
    return [this.slot1, this.slot2, this.slot3, this.slot4, this.slot5, this.slot6];
  }

  protected override childrenCreated(): void {
    this.registerTabs();
    this.tabs.views = tabs.map(({ view }) => view);
    this.tabs.names = tabs.map(({ name }) => App.tr(name));
    this.tabs.onSelectHandler = (view) => this.changeOperateView(view);
    this.heroList.onSelect = (hero) => {
      this.controller.model.heroId = hero.id;
      playVoice(hero);
    };
    const withHero = (action: (hero: HeroData) => unknown) => () => {
      const hero = this.controller.model.getCurHero();
      if (hero) action(hero);
    };
    for (const [at, slot] of this.slots.entries())
      slot.on(
        'tap',
        withHero((hero) => gearTapped(hero, at + 1)),
      );
    this.relicSlot.on('tap', withHero(relicTapped));
    this.storyBtn.on(
      'tap',
      withHero(({ id }) => App.ViewManager.open(ViewConst.HeroLife, id)),
    );
    this.shareBtn.on(
      'tap',
      withHero(({ id }) => this.share(id)),
    );
    this.veinBtn.on('tap', () => App.ViewManager.open(ViewConst.HeroVeinView));

    this.dlg.setCloseNewGudie('hero_detailclose_btn');
    fingerAt(this.slot1, 'equip_one');
    fingerAt(this.relicSlot, 'hero_artifact_slot');
    fingerAt(this.veinBtn, 'HeroVeinJoin');
  }

  /** With the hero who stands first in the lord's list: his page is the likeliest. */
  override *drawAhead(): Generator<void> {
    const hero = this.controller.model.getCurHero();
    if (!hero) return;
    this.portrait.show(hero);
    this.tabs.openSeclect(this.tab);
    yield;
    this.drawGear(hero);
    yield;
    yield* this.heroList.fillAhead(this.controller.model.getHerosInDetailView());
    this.drawTabs(hero);
    yield;
  }

  /** A tab that is asked for opens even while its system is closed. */
  override open(tab: number = this.tab): void {
    super.open();
    const hero = this.controller.model.getCurHero();
    playVoice(hero);
    this.draw();
    this.heroList.scrollToItem(hero);
    this.showTab(tab);
  }

  /** `changed`: the heroes of whom a reply tells. The player may look at another one by now. */
  override updateByModel(_model: BaseModel, notice?: Notice, changed?: unknown): void {
    this.draw();
    const isHis = !Array.isArray(changed) || changed.includes(this.controller.model.getCurHero()?.id);
    if (isHis && notice && flashing.includes(notice)) this.portrait.startEff();
  }

  changeOperateView(view: number): void {
    const system = tabs.find((tab) => tab.view === view)?.system;
    if (!system || AvatarUtil.getIsSysOpen(system)) this.showTab(view);
  }

  private showTab(view: number): void {
    const tab = tabs.find((each) => each.view === view) ?? tabs[0];
    this.tab = tab.view;
    this.tabs.openSeclectView(tab.view);
    this.dlg.setHelpJumpIndex(tab.help);
  }

  private registerTabs(): void {
    const { ViewManager } = App;
    const { HeroDetail } = ViewConst;
    ViewManager.registerSub(HeroDetail, ViewConst.HeroAttr, { HeroAttrView }, this.tabGp);
    ViewManager.registerSub(HeroDetail, ViewConst.HeroExercise, { HeroExerciseView }, this.tabGp);
    ViewManager.registerSub(HeroDetail, ViewConst.HeroStarSoul, { HeroStarSoulView }, this.tabGp);
    ViewManager.registerSub(HeroDetail, ViewConst.HeroSkill, { HeroSkillView }, this.tabGp);
    ViewManager.registerSub(HeroDetail, ViewConst.HeroFetter, { HeroFetterView }, this.tabGp);
  }

  private draw(): void {
    const hero = this.controller.model.getCurHero();
    if (!hero) return;
    this.portrait.show(hero);
    this.drawGear(hero);
    this.drawTabs(hero);
  }

  private drawGear(hero: HeroData): void {
    this.storyBtn.dot = hero.getCanActiviteLifeNum();
    this.veinBtn.dot = hero.isCanOpenMeridians();
    this.veinBtn.visible = AvatarUtil.getIsSysOpen(SystemId.meridians, false);
    for (const [at, slot] of this.slots.entries()) slot.show(gearState(hero, at + 1));
    this.relicSlot.show(relicState(hero));
  }

  private drawTabs(hero: HeroData): void {
    this.heroList.refreshList(this.controller.model.getHerosInDetailView());
    for (const { view, dot } of tabs) {
      const count = hero[dot]();
      // Only where it differs: each call draws the whole bar again.
      if (count !== this.tabs.getItemByView(view)?.isShowRed)
        this.tabs.updateBtnRedPoint(view, count, count > 1 ? 2 : 1);
    }
  }

  private share(heroId: number): void {
    const share = { view: this.shareBtn, shareType: ShareType.HERO, heroId };
    this.applyControllerFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, share);
  }
}
