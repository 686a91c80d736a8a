import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { showChoices } from '#common/choosing/chooseWindow.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { absenceOf } from '#modules/hero/widgets/absence.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
import { HeroMenus } from '#modules/hero/widgets/HeroMenus.ts';
import { heroChoice } from '#modules/hero/widgets/heroChoice.ts';
import { heroWindow } from '#modules/hero/widgets/heroWindow.ts';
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
    const { hero, state } = this.data;
    const isOff = state !== HeroRebornSelectState.canReborn;
    const note = App.tr(absenceOf(hero) ?? tips[state]);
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
export class HeroRebornActSelectView extends viewOf(heroWindow(HeroRebornActSelectItem))<HeroRebornActController> {
  private menus!: HeroMenus;

  protected override childrenCreated(): void {
    this.menus = new HeroMenus(this, () => {
      this.showHeroes();
      this.list.scrollToTop();
    });
  }

  override open(): void {
    super.open();
    this.menus.fill(orders);
    this.showHeroes();
  }

  private showHeroes(): void {
    showChoices(this, this.controller.model.actData?.getHeroList(this.menus.kind, this.menus.sort) ?? []);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === HeroRebornActConst.chosen) App.ViewManager.closeView(this);
    else this.showHeroes();
  }
}
