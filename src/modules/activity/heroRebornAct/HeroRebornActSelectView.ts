import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { showChoices } from '#common/choosing/chooseWindow.ts';
import { FlowMenu } from '#common/menus/FlowMenu.ts';
import { say } from '#common/tips/say.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';
import { heroKinds, heroWindow } from '#modules/hero/widgets/heroWindow.ts';
import { HeroRebornActConst, HeroRebornSelectState } from './HeroRebornActConst.ts';
import type { HeroRebornActController } from './HeroRebornActController.ts';
import { Bar, type Candidate } from './HeroRebornActVo.ts';

/** How it stands with a hero, in words. */
const tips: Readonly<Record<HeroRebornSelectState, number>> = {
  [HeroRebornSelectState.canReborn]: 20594,
  [HeroRebornSelectState.canNotReborn]: 20595,
  [HeroRebornSelectState.noHave]: 10055,
};

/** A hero among those who may be reset. A tap chooses him, or says why he can't be. */
class HeroRebornActSelectItem extends choiceRow(HeroIconBase)<Candidate> {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.on('tap', this.choose, this);
  }

  protected override dataChanged(): void {
    const { hero, state, bar } = this.data;
    const isOff = state !== HeroRebornSelectState.canReborn;
    const note = App.tr(state === HeroRebornSelectState.canNotReborn && bar === Bar.away ? 3298 : tips[state]);
    showChoice(this, { ...heroChoice(this.icon, hero), note, mood: isOff ? 'muted' : 'good', isOff });
  }

  private choose(): void {
    const { hero, state, bar } = this.data;
    if (state === HeroRebornSelectState.canReborn) {
      App.ViewManager.close(ViewConst.HeroRebornActSelectView);
      modelOf(ControllerConst.HeroRebornAct)?.notify(HeroRebornActConst.chosen, hero.id);
    } else say(state === HeroRebornSelectState.noHave ? 20598 : bar === Bar.away ? 20597 : 20589);
  }
}

/** The entries of the first menu, with the ids of their words. The first one is chosen at the start. */
const orders = [
  [HeroSortType.quality, 3257],
  [HeroSortType.star, 3258],
  [HeroSortType.combat, 3259],
] as const;

/** All heroes of the event. */
export class HeroRebornActSelectView extends viewOf(
  heroWindow(HeroRebornActSelectItem, [248, 388]),
)<HeroRebornActController> {
  /** Indexes in the two menus. */
  private chosen = { order: 0, kind: 0 };
  private readonly menus: FlowMenu[] = [];

  protected override childrenCreated(): void {
    this.sortBtn.on('tap', () => this.showMenu(this.sortGp));
    this.kindBtn.on('tap', () => this.showMenu(this.kindGp));
    this.dimGp.on('tap', () => this.showMenu());
  }

  override open(): void {
    super.open();
    this.chosen = { order: 0, kind: 0 };
    for (const menu of this.menus.splice(0)) menu.destroy();
    this.addMenu('order', this.sortGp, orders);
    this.addMenu('kind', this.kindGp, heroKinds);
    this.showMenu();
    this.showHeroes();
  }

  private addMenu(of: 'order' | 'kind', holder: Group, entries: readonly (readonly [unknown, number])[]): void {
    const clickCallBack = (index: number) => {
      this.chosen[of] = index;
      this.showMenu();
      this.showHeroes();
      this.list.scrollToTop();
    };
    const { width, height } = holder;
    const dataList = entries.map(([, words]) => App.tr(words));
    const menu = new FlowMenu({ menuType: 0, dataList, width, height, dafaultSelect: 0, clickCallBack });
    this.menus.push(holder.add(menu));
  }

  private showHeroes(): void {
    const [order, orderText] = orders[this.chosen.order] ?? orders[0];
    const [kind, kindText] = heroKinds[this.chosen.kind] ?? heroKinds[0];
    this.sortBtn.label = App.tr(10133, App.tr(7026), App.tr(orderText));
    this.kindBtn.label = App.tr(10133, App.tr(7027), App.tr(kindText));
    showChoices(this, this.controller.model.actData?.getHeroList(kind, order) ?? []);
  }

  /** Without a menu's group both are hidden. */
  private showMenu(shown?: Group): void {
    this.dimGp.visible = shown !== undefined;
    for (const holder of [this.sortGp, this.kindGp]) holder.visible = holder === shown;
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === HeroRebornActConst.chosen) App.ViewManager.closeView(this);
    else this.showHeroes();
  }
}
