import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DATA_RELOADED } from '#framework/view/Views.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { AvatarSettingIds } from '#modules/avatar/profile/AvatarSettingIds.ts';
import type { HeroController } from '../HeroController.ts';
import { HeroConst, HeroShowType, HeroSortType } from '../hero/HeroConst.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { inRows } from '../widgets/inRows.ts';
import { fingersOf } from './fingers.ts';
import { HeroMainSkin } from './HeroMainSkin.ts';

const orders: readonly HeroSortType[] = [HeroSortType.quality, HeroSortType.star, HeroSortType.combat];
/** Rows of heroes that are in view on the highest stage. */
const rowsInView = 7;
const orderNames = [10011, 10012, 10013];

/** The player's heroes as cards, and on request those whom he has yet to win. */
export class HeroMainView extends viewOf(HeroMainSkin)<HeroController> {
  protected override _commGroups = ['release_heroview'];
  private showType: HeroShowType = HeroShowType.OWNED;
  private hasFingers = false;

  protected override childrenCreated(): void {
    this.dlg.setCloseNewGudie('hero_listclose_btn');
    this.kindTabs.onSelectHandler = (kind) => this.changeHeroKind(kind as HeroKind);
    this.filterBtn.on('tap', this.swapFilter, this);
    this.sortBtn.on('tap', () => this.showSortMenu(true));
    this.sortCatcher.on('tap', () => this.showSortMenu(false));
  }

  override *drawAhead(): Generator<void> {
    const heroes = this.heroesInOrder();
    yield* this.heroList.fillAhead(inRows(heroes.map((hero) => ({ hero, fingers: [] }))), rowsInView);
    // Reads what the tables say of each hero, which takes a while the first time.
    for (const hero of heroes) hero.canAdvanceQuality();
    yield;
    this.nameFilter();
    this.countHeroes();
    this.kindTabs.openSeclect(this.controller.model.selectHeroKind);
    yield;
  }

  override open(): void {
    super.open();
    this.nameFilter();
    // The frame first: the cards would delay it.
    App.TimerManager.doFrame(1, 1, this.drawWithFingers, this);
  }

  /** The lord's own news come each minute, and leave a finger where it is. */
  override updateByModel(model: BaseModel, notice?: Notice): void {
    const isOfLord = model === modelOf(ControllerConst.Avatar);
    this.draw(isOfLord ? this.hasFingers : notice === HeroConst.changeHeroKind);
  }

  /** A lesson that points at a card goes on. First comes what has been missed, which takes the finger off. */
  override dataReloaded(): void {
    App.MessageCenter.addListenerOnce(DATA_RELOADED, () => this.onStage && this.draw(true), this);
  }

  private drawWithFingers(): void {
    this.draw(true);
  }

  private draw(withFingers: boolean): void {
    this.hasFingers = withFingers;
    const { model } = this.controller;
    const own = this.heroesInOrder();
    const fingers = withFingers ? fingersOf(model, own) : () => [];
    const rows = inRows(own.map((hero) => ({ hero, fingers: fingers(hero) })));
    if (this.showType === HeroShowType.All) {
      rows.push([], ...inRows(model.getUnRecruitedHeros().map((hero) => ({ hero, fingers: [] }))));
    }
    this.heroList.refreshList(rows);
    this.nameFilter();
    this.noHeroes.visible = rows.length === 0;
    this.fewHeroes.visible = rows.length === 1;
    this.countHeroes();
    if (this.kindTabs.getCurView() !== model.selectHeroKind || withFingers)
      this.kindTabs.openSeclect(model.selectHeroKind);
  }

  private countHeroes(): void {
    const { model } = this.controller;
    this.countLb.text = App.tr(10009, model.getHerosCount(), model.getTotalHeroCount());
  }

  /** The order is that of his last visit, in an earlier session perhaps. */
  private heroesInOrder(): readonly HeroData[] {
    const { model } = this.controller;
    const saved = Number(modelOf(ControllerConst.Avatar)?.getAvatarSettting(AvatarSettingIds.HERO_SORT));
    model.sortType ??= orders.find((order) => order === saved) ?? HeroSortType.quality;
    return model.getRecruitedHeros();
  }

  private changeHeroKind(kind: HeroKind): void {
    const { model } = this.controller;
    if (kind === model.selectHeroKind) return;
    const hadDot = this.hasDotAtAll();
    model.selectHeroKind = kind;
    this.heroList.scrollerFinish();
    this.heroList.scrollToTop();
    if (hadDot && kind === HeroKind.All && this.showType === HeroShowType.All) this.scrollToOthers();
  }

  /** Says what a tap would show, and has a dot while somebody can be recruited there. If he is of another kind, "All" has it. */
  private nameFilter(): void {
    const showsAll = this.showType === HeroShowType.All;
    this.filterBtn.label = showsAll ? App.tr('只看已有') : App.tr('显示全部');
    this.filterBtn.dot = !showsAll && this.canRecruit();
    this.kindTabs.updateBtnRedPoint(HeroKind.All, Number(this.hasDotAtAll()));
  }

  private hasDotAtAll(): boolean {
    return !this.canRecruit() && this.controller.model.getRecruitable().length > 0;
  }

  private canRecruit(): boolean {
    const { model } = this.controller;
    const chosen = model.selectHeroKind;
    return model.getRecruitable().some(({ kind }) => chosen === HeroKind.All || kind === chosen);
  }

  swapFilter(): void {
    const showsAll = this.showType === HeroShowType.OWNED;
    this.showType = showsAll ? HeroShowType.All : HeroShowType.OWNED;
    say(showsAll ? 10014 : 10015);
    this.draw(true);
    if (showsAll && this.canRecruit()) this.scrollToOthers();
  }

  /** Whom a dot has meant is the first behind the player's own heroes. */
  private scrollToOthers(): void {
    const { listData } = this.heroList;
    this.heroList.scrollToItem(listData[listData.findIndex((row) => row.length === 0) + 1], true);
  }

  showSortMenu(isShown: boolean): void {
    this.sortGp.visible = isShown;
    if (!isShown) return;
    this.sortMenu.updataView({
      names: orderNames.map((name) => App.tr(name)),
      selectIdx: orders.indexOf(this.controller.model.sortType ?? HeroSortType.quality),
      callbackFunc: (index: number) => this.changeSortType(orders[index] ?? HeroSortType.quality),
    });
  }

  private changeSortType(order: HeroSortType): void {
    const { model } = this.controller;
    if (order !== model.sortType) {
      model.sortType = order;
      this.draw(false);
    }
    this.showSortMenu(false);
    const { HERO_SORT } = AvatarSettingIds;
    this.applyControllerFunc(ControllerConst.Avatar, AvatarConst.AVATAR_SETTINGUPDATE_REQ, HERO_SORT, order);
  }
}
