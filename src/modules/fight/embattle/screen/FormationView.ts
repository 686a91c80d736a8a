import { ItemUtils } from '#common/items/ItemUtils.ts';
import { getResourcesStr } from '#common/text/amounts.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { BattleArrayType, HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { carryOf } from '#modules/hero/hero/rules/carry.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { HeroFilter } from '../data/army.ts';
import { heroById, unlockOf } from '../data/army.ts';
import type { FillOptions } from '../data/autoFill.ts';
import { fillGoHeroIds, getHasBestGoHeroid } from '../data/autoFill.ts';
import type { EmbattleViewData } from '../data/EmbattleViewData.ts';
import { pairsText, positions } from '../data/lineUps.ts';
import { commonLineUp, saveLineUp } from '../data/savedLineUps.ts';
import { EmbattleConst, EmbattleType } from '../EmbattleConst.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import { HeroDrag } from '../field/HeroDrag.ts';
import type { Places } from '../field/places.ts';
import { Side } from '../field/Side.ts';
import type { Unit } from '../field/Stand.ts';
import type { Order, Placed } from '../kinds/BattleKind.ts';
import { kindOf } from '../kinds/kinds.ts';
import { FormationFrame } from './FormationFrame.ts';

/** The player's side of both formation screens. What differs from battle to battle stands in `kinds/`. */
export abstract class FormationView extends FormationFrame {
  /** What the screen was opened with. */
  extraData: EmbattleRecord = { battleType: EmbattleType.DRAGON };
  protected kind = kindOf(this.extraData.battleType);
  protected abstract readonly places: Places;
  declare protected own: Side;
  declare private drag: HeroDrag;
  protected placed: readonly Placed[] = [];
  protected myPower = 0;
  protected myCarry = 0;
  protected enemyPower = 0;
  private costFood = 0;
  /** Auto-fill would change the formation: then the quick button fills, else it clears. */
  private hasBetter = false;
  private lastClickTime = Number.NEGATIVE_INFINITY;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.own = new Side(this.places, this.posGroup, this.animGroup, (stand) => this.drag.watch(stand));
    this.drag = new HeroDrag(this.own, this.animGroup, this.noTouchGroup, {
      tapped: (position) => this.heroOutEmbattle(position),
      moved: () => this.dragMoved(),
      missed: () => this.dragMissed(),
      finished: (from, to) => this.dragFinished(from, to),
    });
    for (const position of positions) {
      this.own.panelAt(position).onTap = () => {
        if (this.own.standAt(position)?.visible) this.heroOutEmbattle(position);
        else this.heroInEmbattle(position);
      };
    }
    this.troopsBtn.on('tap', this.clickTroops, this);
    this.presetBtn.on('tap', () => App.ViewManager.open(ViewConst.EmbattlePresetView, this.filter));
    this.quickBtn.on('tap', this.clickQuickBtn, this);
    this.sendBtn.on('tap', this.clickSendBtn, this);
  }

  protected get data(): EmbattleViewData {
    return this.controller.embattleViewData;
  }

  override open(record: EmbattleRecord): void {
    super.open();
    this.drag.cancel();
    this.extraData = record;
    this.kind = kindOf(record.battleType);
    this.enemyPower = 0;
    const { hides = [], target, showsCounters = false } = this.kind;
    for (const part of [this.gainGroup, this.totalsGroup, this.bestBtn, this.quickBtn, this.sendBtn])
      part.visible = true;
    this.fullDlg.backBtn.visible = true;
    this.troopsBtn.visible = !hides.includes('troops');
    this.presetBtn.visible = !hides.includes('presets');
    this.carryTitleLb.visible = this.carryLb.visible = !hides.includes('carry');
    this.targetLb.markup = target?.(record) ?? '';
    this.showCounters(showsCounters);
    this.data.currentBattleType = record.battleType;
    this.loadLineUp();
  }

  override close(): void {
    super.close();
    this.drag.cancel();
    this.own.clear();
    App.NewGuideManager?.newGuideSmallTip?.removeFromParent();
  }

  override updateByModel(model: BaseModel, _notice?: Notice, ..._details: unknown[]): void {
    if (model === this.controller.model || model === modelOf(ControllerConst.Hero)) this.updateMyUI();
    else if (model === modelOf(ControllerConst.Buff)) {
      this.watchGains();
      this.updateMyUI();
    } else if (model === modelOf(ControllerConst.Avatar)) {
      if (this.kind.isCostTroops) this.data.updateRemainTroops();
      // Stamina and the open positions are the lord's too.
      this.updateMyUI();
      App.ViewManager.getOpenView(ViewConst.TroopsConfView)?.updateTroops();
    }
  }

  // ---- the formation ----

  private get filter(): HeroFilter {
    return { isExceptOut: this.kind.isExceptOut, ...this.kind.filter?.(this.extraData) };
  }

  private get fillOptions(): FillOptions {
    const { kind, extraData, bestBtnType } = this;
    const sortType = bestBtnType === HeroSortType.carry && kind.isCostTroops ? HeroSortType.carry2 : bestBtnType;
    return {
      ...this.filter,
      sortType,
      isTroops: kind.isCostTroops,
      battleType: extraData.battleType,
      barred: kind.barred?.(extraData),
    };
  }

  /** Begins anew, with the line-up that the battle starts from. Nothing is drawn. */
  protected loadLineUp(): void {
    const { data, kind } = this;
    data.initRemainTroops();
    const lineUp = kind.lineUp ? kind.lineUp(this.extraData) : commonLineUp(this.filter);
    if (lineUp?.isHeld) data.setHegemonyHeroIds(lineUp.troops ?? {});
    if (lineUp) data.setAllFillTroops(lineUp.heroes, lineUp.troops);
    else fillGoHeroIds(data, this.fillOptions);
  }

  heroInEmbattle(position: number): void {
    if (!this.kind.isFixed?.()) this.applyFunc(EmbattleConst.openSelectHeroView, position, this.filter);
  }

  heroOutEmbattle(position: number): void {
    if (!this.kind.isFixed?.()) this.applyFunc(EmbattleConst.outHeroGoIds, position);
  }

  protected override setHerosBySort(): void {
    this.applyFunc(EmbattleConst.initBestGoHeroIds, this.fillOptions);
  }

  protected clearHeroes(): void {
    this.applyFunc(EmbattleConst.initGoHeroIds, {});
    say(3292);
  }

  protected fillUp(): void {
    this.setHerosBySort();
  }

  protected dragMoved(): void {}

  protected dragMissed(): void {}

  protected dragFinished(from: number, to: number | undefined): void {
    if (!to) return;
    this.applyFunc(EmbattleConst.changeGoIds, from, to);
    say(3219);
  }

  // ---- what stands there ----

  updateMyUI(): void {
    this.placed = positions.flatMap((position) => this.placedAt(position) ?? []);
    this.controller.presetHeroTroops = Object.fromEntries(
      this.placed.map(({ position, hero, troops }) => [position, [hero.id, troops]]),
    );
    this.updateMyEmbattle();
    this.updateButtons();
    this.updateOtherInfo();
  }

  protected heroAt(position: number): HeroData | undefined {
    return heroById(this.data.getGoHeroIdByPos(position));
  }

  protected lockOf(position: number): ReturnType<typeof unlockOf> {
    return unlockOf(position);
  }

  protected get isFixed(): boolean {
    return !!this.kind.isFixed?.();
  }

  private placedAt(position: number): Placed | undefined {
    const { data, kind } = this;
    const hero = this.heroAt(position);
    if (!hero) return undefined;
    if (kind.troops) return { position, hero, ...kind.troops(hero, position, this.extraData) };
    const most = hero.getTroopsMaxInArmor(position);
    // He may have come from a position where he could lead more.
    if (kind.isCostTroops && data.getHeroFillTroops(hero.id) > most) data.setHeroFillTroops(hero.id, most, position);
    const troops = kind.isCostTroops ? data.getHeroFillTroops(hero.id) : most;
    return { position, hero, troops, most, carry: carryOf(hero, troops) };
  }

  private updateMyEmbattle(): void {
    const { own, isFixed } = this;
    const barred = this.kind.barred?.(this.extraData) ?? [];
    for (const position of positions) {
      const { isUnlock, needLv } = this.lockOf(position);
      const placed = isUnlock ? this.placed.find((each) => each.position === position) : undefined;
      if (isUnlock) own.panelAt(position).setOpen(!!placed || isFixed, barred.includes(position));
      else own.panelAt(position).setLock(needLv);
      own.show(position, placed && this.unitOf(placed));
    }
    for (const stand of own.shown) stand.touchArea.touchEnabled = !isFixed;
  }

  protected unitOf({ hero, troops, most }: Placed): Unit {
    return { id: hero.id, wing: hero.getMyHeroFeatId(), level: hero.level, troops, most };
  }

  private updateButtons(): void {
    const { kind, extraData } = this;
    this.hasBetter = getHasBestGoHeroid(this.data, this.fillOptions);
    Object.assign(this.quickBtn, { label: App.tr(this.hasBetter ? 3284 : 3291), dot: this.hasBetter && !this.isFixed });
    for (const button of [this.quickBtn, this.bestBtn, this.presetBtn, this.troopsBtn]) button.enabled = !this.isFixed;
    const {
      label = kind.label,
      enabled = true,
      grey = false,
      dot = false,
    } = kind.button?.(extraData, this.controller.presetHeroTroops) ?? {};
    const price = kind.clock && {
      icon: 'icon/hourglass',
      amount: DateUtils.formatByType(kind.clock(extraData) * 1000, 1),
    };
    Object.assign(this.sendBtn, { label: App.tr(label), price, enabled, grey, dot });
  }

  protected updateOtherInfo(): void {
    const { kind, extraData, placed } = this;
    const total = (of: (each: Placed) => number) => placed.reduce((all, each) => all + of(each), 0);
    this.myPower = total(({ hero }) => hero.getSc());
    this.myCarry = HeroUtils.getArmyCarry(total(({ carry }) => carry));
    const seconds = extraData.viewDotMsg && kind.foodTime?.(extraData);
    const food =
      seconds === undefined
        ? undefined
        : WorldUtils.getFoodCost(
            seconds,
            total(({ troops }) => troops),
          );
    this.costFood = (food ?? 0) * (extraData.rebelAskTime ?? 1);
    const [title, cost] = kind.cost?.(extraData) ?? (food === undefined ? [] : [3281, getResourcesStr(this.costFood)]);
    this.myPowerLb.markup = App.tr(3282, getResourcesStr(this.myPower));
    this.carryLb.markup = App.tr(3282, getResourcesStr(this.myCarry));
    this.costTitleLb.text = title ? App.tr(title) : '';
    this.costLb.markup = title ? App.tr(3282, cost) : '';
    this.updateTip();
  }

  protected updateTip(): void {
    const tip = this.tipText();
    this.tipGroup.visible = tip !== '';
    this.tipLb.markup = tip;
  }

  protected tipText(): string {
    const { tip } = this.kind;
    return typeof tip === 'function' ? tip() : '';
  }

  // ---- buttons ----

  private clickQuickBtn(): void {
    if (this.hasBetter) this.fillUp();
    else this.clearHeroes();
  }

  private clickTroops(): void {
    const type = this.extraData.battleType;
    const isLeagueArena = type === EmbattleType.LEAGUEARENA || type === EmbattleType.LEAGUEARENADEFENCE;
    if (this.kind.noTroops) say(this.kind.noTroops);
    else App.ViewManager.open(isLeagueArena ? ViewConst.FakeTroopsConfView : ViewConst.TroopsConfView, type);
  }

  private clickSendBtn(): void {
    const { kind } = this;
    if (kind.refuses?.()) return;
    if (this.placed.length === 0) say(kind.noHeroes ?? 3256);
    else if (!ItemUtils.isItemEnough(ItemIds.GRASS, this.costFood)) {
      say(3241);
      App.ViewManager.open(ViewConst.GetResource, ResourceConst.FOOD);
    } else if (kind.send(this.order())) App.ViewManager.closeView(this);
  }

  private order(): Order {
    const { data, extraData: record, placed, myPower, enemyPower } = this;
    const slots = data.getGoHeroIdsStr();
    return {
      record,
      placed,
      myPower,
      enemyPower,
      pairs: this.controller.presetHeroTroops,
      hids: data.getGoHeroStr(),
      htrp: pairsText(data.getAllHeroFillTroops()),
      moveTime: this.kind.clock?.(record) ?? 0,
      saveCommonBattleArray: () => saveLineUp(BattleArrayType.common, '', slots),
      close: () => App.ViewManager.closeView(this),
      isTooSoon: () => {
        if (DateUtils.getTime() - this.lastClickTime < 1000) return true;
        this.lastClickTime = DateUtils.getTime();
        return false;
      },
    };
  }
}
