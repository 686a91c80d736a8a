import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { showChoices } from '#common/choosing/chooseWindow.ts';
import { SelectSortView } from '#common/menus/SelectSortView.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroIconBase } from '#modules/hero/widgets/HeroIconBase.ts';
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

const kinds = [HeroKind.Infantry, HeroKind.Sowar, HeroKind.Archer, HeroKind.Adviser, HeroKind.All];
const orders: readonly HeroSortType[] = [HeroSortType.quality, HeroSortType.star, HeroSortType.combat];

const room = { left: 12, right: 12, top: 14 } as const;

/** All heroes of the event. */
export class HeroRebornActSelectView extends viewOf(
  heroWindow(HeroRebornActSelectItem, [224, 360]),
)<HeroRebornActController> {
  private kind: HeroKind = HeroKind.All;
  private order: HeroSortType = HeroSortType.quality;

  private readonly sortMenu = assign(new SelectSortView(), room);
  private readonly kindMenu = assign(new SelectSortView(), room);

  protected override childrenCreated(): void {
    this.sortGp.add(this.sortMenu);
    this.kindGp.add(this.kindMenu);
    this.sortBtn.on('tap', () => this.showMenu(this.sortGp));
    this.kindBtn.on('tap', () => this.showMenu(this.kindGp));
    this.dimGp.on('tap', () => this.showMenu());
  }

  override open(): void {
    super.open();
    this.kind = HeroKind.All;
    this.order = HeroSortType.quality;
    this.showMenu();
    this.showHeroes();
  }

  private showHeroes(): void {
    showChoices(this, this.controller.model.actData?.getHeroList(this.kind, this.order) ?? []);
  }

  /** Without one, both are hidden. */
  private showMenu(shown?: typeof this.sortGp): void {
    this.dimGp.visible = shown !== undefined;
    for (const holder of [this.sortGp, this.kindGp]) holder.visible = holder === shown;
    if (shown === this.sortGp)
      this.sortMenu.updataView({
        names: orders.map((_, at) => App.tr(3257 + at)),
        selectIdx: orders.indexOf(this.order),
        callbackFunc: (at: number) => this.change({ order: orders[at] ?? this.order }),
      });
    else if (shown)
      this.kindMenu.updataView({
        names: kinds.map((_, at) => App.tr(3260 + at)),
        selectIdx: kinds.indexOf(this.kind),
        callbackFunc: (at: number) => this.change({ kind: kinds[at] ?? this.kind }),
      });
  }

  private change({ kind = this.kind, order = this.order }: { kind?: HeroKind; order?: HeroSortType }): void {
    this.kind = kind;
    this.order = order;
    this.showMenu();
    this.showHeroes();
    this.list.scrollToTop();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === HeroRebornActConst.chosen) App.ViewManager.closeView(this);
    else this.showHeroes();
  }
}
