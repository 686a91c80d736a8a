import { formatCount, formatShare, formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { stage } from '#engine/display/Stage.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { double, letRest } from '#engine/input/rest.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotRowOf, isLeagueBuilding } from '../../world/mapObjects.ts';
import type { ViewDotMsg } from '../../world/records/ViewDotMsg.ts';
import { nameColourOf } from '../../world/rules/owners.ts';
import { scoutPriceOf } from '../../world/rules/scouting.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { actionsOf, isCityWarOn } from './actionsOf.ts';
import { perform } from './deeds.ts';
import { WorldDotMenuSkin } from './WorldDotMenuSkin.ts';

/** The ring of actions round a tapped city, site or building, with its name and its state. */
export class WorldDotMenu extends withSkin(Component, WorldDotMenuSkin) {
  viewDotMsg: ViewDotMsg | undefined;
  private closeCallback: (() => unknown) | undefined;
  private readonly tick = new SecondTick(this, () => {
    if (!this.viewDotMsg || !this.showState(this.viewDotMsg)) this.tick.stop();
  });

  protected override childrenCreated(): void {
    this.card.connect(this.shareMenu);
    this.bgGroup.on('touchEnd', this.hide, this);
    pressedBy('Escape', this.bgGroup);
    this.btnGroup.onAction = (action) => {
      if (!this.viewDotMsg || perform(action, this.viewDotMsg)) return;
      this.hide();
      // A second tap is meant for the button that was there, not for the land.
      letRest(stage, double, stage.touches.lastSpot);
    };
  }

  initData(dot: ViewDotMsg, closeCallback?: () => unknown): void {
    this.make();
    this.viewDotMsg = dot;
    this.closeCallback = closeCallback;
    this.visible = true;
    this.shareMenu.hide();
    this.updateView();
  }

  updateView(): void {
    const dot = this.viewDotMsg;
    if (!dot) return;
    this.btnGroup.show(actionsOf(dot), scoutPriceOf(dot));
    this.showFacts(dot);
    this.tick.start();
  }

  updateViewByDotKey(key: number): void {
    if (this.viewDotMsg?.getIsDotPosIn(key)) this.updateView();
  }

  disappearDot(key: number): void {
    if (this.viewDotMsg?.getIsDotPosIn(key)) this.hide();
  }

  hide(): void {
    const { closeCallback } = this;
    this.close();
    closeCallback?.();
  }

  close(): void {
    this.tick.stop();
    this.btnGroup.show([]);
    this.visible = false;
    this.viewDotMsg = this.closeCallback = undefined;
  }

  private showFacts(dot: ViewDotMsg): void {
    const { x, y, lid, t } = dot;
    const [level, name] = [dot.getDotLv(), dot.getDotName()];
    const kind = t === ViewDotType.systemCity ? WorldConfig.getCity(dot.getSid())?.kind : undefined;
    const alliance = lid ? (dot.getAllianceName() ?? '') : '';
    const more = [kind === undefined ? '' : WorldConfig.getCityKindText(kind), alliance].filter(Boolean).join(' · ');
    const shownName = isLeagueBuilding(t) ? (dotRowOf(t, dot.getTid())?.name ?? name) : name;
    this.card.show({ level, name: shownName, colour: nameColourOf(dot), more, tile: { x, y, name } });
  }

  /** Shows what counts there by now, and tells whether that goes on. */
  private showState(dot: ViewDotMsg): boolean {
    if (dot.t === ViewDotType.playerCity) return this.showProsperity(dot);
    if (isLeagueBuilding(dot.t)) return this.showBuilding(dot);
    const city = dot.t === ViewDotType.systemCity && isCityWarOn() ? WorldConfig.getCity(dot.getSid()) : undefined;
    const [guards, wall] = [dot.getNpcDef() ?? 0, dot.getWallDef() ?? 0];
    if (!city || city.kind === CityKind.di) this.card.setBar();
    else if (guards > 0)
      this.card.setBar(App.tr(3843, formatStock(guards), formatStock(city.armynum)), guards / city.armynum, 'red');
    else this.card.setBar(App.tr(21397, formatShare(wall, city.durable)), wall / city.durable, 'lake');
    return false;
  }

  private showProsperity(dot: ViewDotMsg): boolean {
    const [now, most] = [Math.floor(dot.getCdProsperity()), dot.getProsperityMax()];
    this.card.setBar(App.tr(21396, formatShare(now, most)), now / Math.max(1, most));
    return now < most;
  }

  private showBuilding(dot: ViewDotMsg): boolean {
    if (dot.getIsDel() || dot.getIsExt()) {
      const left = dot.getIsDel() ? dot.getDelCd() : dot.getExtCd();
      this.card.setBar(
        App.tr(dot.getIsDel() ? 3800 : 3801, DateUtils.formatByType(left, 1)),
        1,
        dot.getIsDel() ? 'red' : 'gold',
      );
      return left > 0;
    }
    const [built, whole] = [dot.getBuildValue(), dot.getBuildValueMax()];
    this.card.setBar(App.tr(3802, formatCount(built), formatCount(whole)), built / Math.max(1, whole), 'lake');
    return built > 0 && built < whole;
  }
}
