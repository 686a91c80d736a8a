import { formatCount, formatStock } from '#common/text/numbers.ts';
import { formatTime } from '#common/time/format.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { isLeagueBuilding } from '../../world/mapObjects.ts';
import type { ViewDotMsg } from '../../world/records/ViewDotMsg.ts';
import { getDotOwnerType } from '../../world/rules/owners.ts';
import { scoutPriceOf } from '../../world/rules/scouting.ts';
import { showShare } from '../../world/showShare.ts';
import { WorldConfig } from '../../world/WorldConfig.ts';
import { OwnerType } from '../../world/WorldEnums.ts';
import { actionsOf, isCityWarOn } from './actionsOf.ts';
import { perform } from './deeds.ts';
import { WorldDotMenuSkin } from './WorldDotMenuSkin.ts';

const nameColours: Partial<Record<OwnerType, string>> = {
  [OwnerType.Me]: '0x2aa530',
  [OwnerType.Alliance]: '0x5da8ea',
};

/** The ring of actions round a tapped city, site or building, with its name and its state. */
export class WorldDotMenu extends withSkin(Component, WorldDotMenuSkin) {
  viewDotMsg: ViewDotMsg | undefined;
  private closeCallback: (() => unknown) | undefined;
  private readonly tick = new SecondTick(this, () => this.updateRunningPlate());

  protected override childrenCreated(): void {
    this.tileBar.connect(this.shareMenu);
    this.bgGroup.on('touchEnd', this.hide, this);
    this.btnGroup.onAction = (action) => {
      if (this.viewDotMsg && !perform(action, this.viewDotMsg)) this.hide();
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
    this.tileBar.show(dot.x, dot.y, dot.getDotLv(), dot.getDotName());
    this.setName(dot);
    this.showPlates(dot);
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

  private setName(dot: ViewDotMsg): void {
    const city = dot.t === ViewDotType.systemCity ? WorldConfig.getCity(dot.getSid()) : undefined;
    const colour = nameColours[getDotOwnerType(dot) ?? OwnerType.Npc] ?? '0xe8eabe';
    this.nameLb.size = city ? 22 : 20;
    this.nameLb.markup = city
      ? App.tr(3473, WorldConfig.getCityKindText(city.kind), city.name)
      : App.tr(3189, colour, escapeMarkup(dot.getDotName()));
    this.lvGroup.visible = dot.getDotLv() > 0;
    this.lvLb.text = dot.getDotLv();
  }

  private showPlates(dot: ViewDotMsg): void {
    const row = dot.t === ViewDotType.systemCity ? WorldConfig.getCity(dot.getSid()) : undefined;
    const city = row?.kind === CityKind.di ? undefined : row;
    const isLords = dot.t === ViewDotType.playerCity;
    const isFoughtFor = !!city && isCityWarOn();
    const guards = dot.getNpcDef() ?? 0;
    this.allianceGroup.visible = (isLords || !!city) && !!dot.getAllianceId();
    this.allianceNameLb.text = dot.getAllianceName() ?? '';
    this.npcDefGroup.visible = isFoughtFor && guards > 0;
    this.wallDefBar.visible = isFoughtFor && guards <= 0;
    if (city) {
      this.npcDefLb.text = App.tr(3843, formatStock(guards), formatStock(city.armynum));
      showShare(this.wallDefBar, dot.getWallDef() ?? 0, city.durable);
    }
    this.prosperityBar.visible = isLords;
    this.leagueBuildGroup.visible = isLeagueBuilding(dot.t);
    this.tick.start();
  }

  /** The tick ends with what it shows. */
  private updateRunningPlate(): void {
    const dot = this.viewDotMsg;
    const goesOn =
      dot &&
      (dot.t === ViewDotType.playerCity
        ? this.updateProsperity(dot)
        : isLeagueBuilding(dot.t) && this.updateLeagueCd(dot));
    if (!goesOn) this.tick.stop();
  }

  private updateProsperity(dot: ViewDotMsg): boolean {
    const [now, most] = [Math.floor(dot.getCdProsperity()), dot.getProsperityMax()];
    showShare(this.prosperityBar, now, most);
    return now < most;
  }

  private updateLeagueCd(dot: ViewDotMsg): boolean {
    if (dot.getIsDel() || dot.getIsExt()) {
      const left = dot.getIsDel() ? dot.getDelCd() : dot.getExtCd();
      this.buildLb.markup = App.tr(dot.getIsDel() ? 3800 : 3801, formatTime(left / 1000));
      return left > 0;
    }
    const [built, whole] = [dot.getBuildValue(), dot.getBuildValueMax()];
    this.buildLb.markup = App.tr(3802, formatCount(built), formatCount(whole));
    return built > 0 && built < whole;
  }
}
