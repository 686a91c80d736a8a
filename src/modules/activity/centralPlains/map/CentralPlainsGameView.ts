import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CentralPlainsArmyDetail } from '../armies/CentralPlainsArmyDetail.ts';
import { campName, pointName } from '../armies/campTexts.ts';
import {
  CentralPlainsCamp,
  CentralPlainsConst,
  CentralPlainsPoint,
  CentralPlainsState,
  CentralPlainsTap,
} from '../CentralPlainsConst.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';
import type { CentralPlainsModel } from '../CentralPlainsModel.ts';
import { CentralPlainsGameSkin, mapDrop } from './CentralPlainsGameSkin.ts';
import { PlainsMarches } from './PlainsMarches.ts';

const { SignStart, SignEnd, BattleIn, BattleEnd } = CentralPlainsState;
const { red, blue, npc } = CentralPlainsCamp;
const { up, mid, down, home } = CentralPlainsPoint;

/** Milliseconds after each drawing in which nothing was told. */
const poll = 3000;
/** For a line that asks for its colours: it looks like the others. */
const cream = '0xfbf1d8';
/** Height of the lines below the map. */
const below = 232;

/** The battlefield while the camps fight: a tap on a place leads to the player's armies there. */
export class CentralPlainsGameView extends viewOf(CentralPlainsGameSkin)<CentralPlainsController> {
  private marches!: PlainsMarches;
  private tab: CentralPlainsTap = CentralPlainsTap.player;
  private readonly seconds = new SecondTick(this, () => this.showTimes());

  private get model(): CentralPlainsModel {
    return this.controller.model;
  }

  private get isBattle(): boolean {
    return this.model.s === BattleIn;
  }

  protected override childrenCreated(): void {
    this.setResGp('release_centralPlains');
    this.marches = new PlainsMarches(this.ownArmyGrp, this.armyGrp);
    this.tabs.onSelectHandler = (tab) => this.showTab(tab as CentralPlainsTap);
    this.reportBtn.on('tap', () => App.ViewManager.open(ViewConst.CentralPlainsReportView));
    this.redBase.place.on('tap', () => this.showBase(red));
    this.blueBase.place.on('tap', () => this.showBase(blue));
    for (const [point, banner] of this.banners) banner.place.on('tap', () => this.showPoint(point));
    this.mapGrp.on('resize', () => {
      this.landGrp.centerY = mapDrop(this.mapGrp.height);
    });
  }

  private get banners() {
    return [
      [up, this.upPoint],
      [mid, this.midPoint],
      [down, this.downPoint],
    ] as const;
  }

  override open(tab: CentralPlainsTap = CentralPlainsTap.player): void {
    super.open();
    this.listen(ChatChannel.CentralPlains);
    this.marches.clear();
    Tween.get(this.glowGrp, { loop: true }).to({ alpha: 0.1 }, 600).to({ alpha: 0.4 }, 600);
    Tween.get(this.wayGrp, { loop: true }).to({ alpha: 0.5 }, 600).to({ alpha: 1 }, 600);
    this.tabs.openSeclect(tab);
    this.tab = tab;
    this.seconds.start();
    this.draw();
    if (this.isBattle) this.applyFunc(CentralPlainsConst.PLAINS_BFLOAD_REQ);
  }

  override dataReloaded(): void {
    this.seconds.start();
    if (this.isBattle) this.applyFunc(CentralPlainsConst.PLAINS_PUSH_WINDOWS_REQ, 1);
    this.draw();
  }

  override close(): void {
    this.seconds.stop();
    this.marches.clear();
    for (const group of [this.glowGrp, this.wayGrp]) Tween.remove(group);
    for (const [, banner] of this.banners) banner.closeView();
    this.model.playerArmys = {};
    this.listen(0);
    super.close();
  }

  /** Switches on the chat of several servers. */
  private listen(channel: number): void {
    const chat = modelOf(ControllerConst.Chat);
    if (chat) chat.crossType = channel;
    this.chatStrip.update();
  }

  override updateByModel(model: BaseModel, notice?: Notice): void {
    const { PLAINS_WINDOWS_PUSH, PLAINS_PUSH_WINDOWS_RES, PLAINS_BFLOAD_RES, PLAINS_UPDATE_PUSH } = ProtoType;
    if (model !== this.model) this.chatStrip.update();
    else if ([PLAINS_WINDOWS_PUSH, PLAINS_PUSH_WINDOWS_RES, PLAINS_BFLOAD_RES].some((key) => key === notice))
      this.draw();
    else if (notice === PLAINS_UPDATE_PUSH) {
      if (this.model.s === SignStart) this.applyFunc(CentralPlainsConst.PLAINS_LOAD_REQ);
      if (this.isBattle) this.applyFunc(CentralPlainsConst.PLAINS_PUSH_WINDOWS_REQ, 1);
      else this.draw();
    }
  }

  // ---- what stands there ----

  private draw(): void {
    const { isBattle, model } = this;
    const { s, lm, cm } = model;
    App.TimerManager.remove(this.askForBattle, this);
    if (isBattle) App.TimerManager.doTimer(poll, 0, this.askForBattle, this);
    this.signEndGrp.visible = s === SignStart || s === SignEnd;
    this.campLb.markup = lm === red || lm === blue ? App.tr(20791, campName(lm)) : App.tr(20837);
    this.tabGrp.visible = this.placeGrp.visible = isBattle;
    this.mapGrp.bottom = isBattle ? below : 0;
    this.showScores(isBattle ? (cm[red]?.ops ?? 0) : 0, isBattle ? (cm[blue]?.ops ?? 0) : 0);
    if (isBattle) {
      this.marches.update(model);
      this.redBase.update(red);
      this.blueBase.update(blue);
      for (const [point, banner] of this.banners) banner.update(point);
      this.showTabContent();
    } else this.marches.clear();
    this.showWays();
    this.showTimes();
  }

  private askForBattle(): void {
    this.applyFunc(CentralPlainsConst.PLAINS_BFLOAD_REQ);
  }

  /** While nobody has scored both bars are half full. */
  private showScores(ofRed: number, ofBlue: number): void {
    const all = ofRed + ofBlue;
    for (const [bar, score] of [
      [this.redBar, ofRed],
      [this.blueBar, ofBlue],
    ] as const)
      assign(bar, { maximum: all || 100, value: all ? score : 50 });
    this.redLb.text = `${App.tr(20788)} ${formatCount(ofRed)}`;
    this.blueLb.text = `${formatCount(ofBlue)} ${App.tr(20789)}`;
  }

  /** From where the player's armies can break out, and to where. */
  private showWays(): void {
    const { model, isBattle } = this;
    const ways = model.ktwObj;
    const [isUp, isMid, isDown] = [up, mid, down].map(
      (point) => isBattle && !!ways[point] && model.getArmyIDList(point).length > 0,
    );
    // The ways pulse only while there is something in them: a field on which nothing moves is not drawn again.
    this.glowGrp.visible = this.wayGrp.visible = !!(isUp || isMid || isDown);
    this.upImg.visible = this.upMidImg.visible = !!isUp;
    this.midImg.visible = this.midUpImg.visible = this.midDownImg.visible = !!isMid;
    this.downImg.visible = this.downMidImg.visible = !!isDown;
  }

  private showTimes(): void {
    const { model } = this;
    const { s, scd, fcd, ccd } = model;
    this.timeLb.text = s === BattleIn ? DateUtils.getFormatBySecond14(model.getCdByKey(fcd, 'fcd')) : '00:00';
    if (s === BattleIn) this.marches.tell(model);
    else if (s === SignStart || s === SignEnd)
      this.startLb.text = App.tr(20829, DateUtils.formatByType(1000 * model.getCdByKey(scd, 'scd'), 1));
    else if (s === BattleEnd && model.getCdByKey(ccd, 'ccd') <= 0) this.leave();
  }

  private leave(): void {
    App.ViewManager.close(ViewConst.ChatMain);
    App.ViewManager.closeView(this);
    this.model.notify();
  }

  // ---- tabs ----

  private showTab(tab: CentralPlainsTap): void {
    if (tab === this.tab) return;
    this.tab = tab;
    this.tabs.openSeclect(tab);
    this.showTabContent();
  }

  private showTabContent(): void {
    const { tab, model } = this;
    const isLog = tab === CentralPlainsTap.details;
    this.linesGrp.visible = !isLog;
    this.msgList.visible = isLog;
    if (isLog) {
      if (this.msgList.listDataSource !== model.msgs) this.msgList.refreshList(model.msgs);
      return;
    }
    const lines = tab === CentralPlainsTap.player ? this.ownLines() : this.campLines();
    for (const [at, line] of [this.lineLb1, this.lineLb2, this.lineLb3, this.lineLb4, this.lineLb5].entries())
      line.markup = lines[at] ?? '';
  }

  private ownLines(): string[] {
    const { camp, m, k, bats, getArmyTroopData } = this.model;
    const { all, now } = getArmyTroopData.call(this.model);
    if (!camp) return [];
    return [
      App.tr(20791, campName(camp)),
      App.tr(20792, `${all > 0 ? Math.floor((now / all) * 100) : 0}%`),
      App.tr(20793, formatCount(m)),
      App.tr(20785, cream, cream, k),
      App.tr(20795, bats),
    ];
  }

  private campLines(): string[] {
    const { camp, cm } = this.model;
    const own = camp && cm[camp];
    if (!camp || !own) return [];
    const { ndac = 0, ac = 0, ops = 0, k = 0, n = '', bats = 0 } = own;
    return [
      App.tr(20791, campName(camp)),
      App.tr(20830, ndac, ac),
      App.tr(20831, formatCount(ops)),
      App.tr(20785, cream, cream, k ? `${k} (${n})` : 0),
      App.tr(20795, bats),
    ];
  }

  // ---- taps ----

  private showArmies(titleLab: string, point: number, textList: readonly string[]): void {
    const dataList = this.model.getArmyIDList(point);
    App.ViewManager.open(ViewConst.CentralPlainsPopupView, {
      titleLab,
      dataList,
      textList,
      render: CentralPlainsArmyDetail,
    });
  }

  private showBase(camp: typeof red | typeof blue): void {
    const { camp: own, cm } = this.model;
    if (!this.isBattle) return;
    if (own === camp) this.showArmies(App.tr(20816), home, [App.tr(camp === red ? 20842 : 20843, cm[camp]?.cac ?? 0)]);
    else say(20797);
  }

  private showPoint(point: number): void {
    if (!this.isBattle) return;
    const { cac = {} } = this.model.pm[point] ?? {};
    const counts = [App.tr(20842, cac[red] ?? 0), App.tr(20843, cac[blue] ?? 0), App.tr(20844, cac[npc] ?? 0)];
    this.showArmies(pointName(point), point, counts);
  }
}
