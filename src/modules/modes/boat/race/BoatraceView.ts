import { WxUtils } from '#common/notifications/WxUtils.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { whenChanged } from '#common/records/whenChanged.ts';
import { type Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { Boat } from '../Boat.ts';
import { DragonBoatConfig } from '../DragonBoatConfig.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';
import type { DragonBoatController } from '../DragonBoatController.ts';
import type { DragonBoatModel } from '../DragonBoatModel.ts';
import { BoatLook } from '../map/BoatraceBoat.ts';
import { BoatraceMap } from '../map/BoatraceMap.ts';
import type { BoatUpdate, Turn } from '../messages.ts';
import { BoatraceSkin, rankingHeights } from './BoatraceSkin.ts';

/** The channel’s notice that a race opens. */
const raceNotice = 22;
const [fireworks, splash] = ['zelt_yhdf_slz_001', 'slz_mc_pmpzs_001'];

/** The river, with the lobby before the race and the rudder in it. */
export class BoatraceView extends viewOf(BoatraceSkin)<DragonBoatController> {
  private mapMgr!: BoatraceMap;
  /** The river is laid anew with the next load. */
  private isMap = true;
  /** The countdown that is shown, and whether its end has brought the race in already. */
  private shown: Countdown | undefined;
  private hasAsked = false;
  private readonly clock = new Ticker(
    this,
    (left) => {
      const isOpen = this.shown === this.model.ending;
      this.timeLb.text = isOpen
        ? App.tr(20851, DateUtils.formatByType(1000 * left, 1))
        : App.tr(20852, DateUtils.formatByType(1000 * left, 3));
    },
    () => this.timeIsUp(),
  );

  private get model(): DragonBoatModel {
    return this.controller.model;
  }

  protected override childrenCreated(): void {
    this.mapMgr = new BoatraceMap(this.gMapScroller);
    this.btnTurnLeft.on('tap', () => this.turn(1));
    this.btnTurnRight.on('tap', () => this.turn(2));
    this.btnSkill.on('tap', this.drawSkill, this);
    this.btnStart.on('tap', this.start, this);
    for (const ranking of [this.perGp, this.serGp]) ranking.on('tap', () => this.fold(this.perPlaces.visible));
  }

  override open(): void {
    super.open();
    this.mapMgr.initUI();
    this.listen(ChatChannel.BOAT);
    this.boatMyTeam.minimize();
    this.load();
    this.updateAll();
    WxUtils.createWxSubscribe(this.wxNoticeGp, raceNotice);
  }

  override close(): void {
    this.mapMgr.close();
    this.listen(0);
    super.close();
  }

  /** The model is new. */
  override dataReloaded(): void {
    this.isMap = true;
    this.load();
  }

  private load(): void {
    this.applyFunc(DragonBoatConst.BOAT_LOAD_PERSONAL_RANK_REQ);
    this.applyFunc(DragonBoatConst.BOAT_LOAD_SERVER_RANK_REQ);
    this.applyFunc(DragonBoatConst.BOAT_LOAD_REQ, 1);
  }

  /** Switches on the chat of all crews. */
  private listen(channel: number): void {
    const chat = modelOf(ControllerConst.Chat);
    if (chat) chat.crossType = channel;
    this.chatStrip.update();
  }

  override updateByModel(model: BaseModel, notice?: Notice, detail?: unknown): void {
    if (model !== this.model) {
      this.chatStrip.update();
      return;
    }
    if (notice !== DragonBoatConst.SELECT_BOAT) this.updateAll();
    if (notice === ProtoType.BOAT_LOAD_RES && this.isMap) this.layRiver();
    if (notice === ProtoType.BOAT_PUSH && (detail as BoatUpdate).st === 1) {
      this.isMap = true;
      this.load();
    }
    if (this.mapMgr.event(notice, detail)) this.addMoShuiEffect();
  }

  private updateAll(): void {
    const { rl, pr, prs, sr, srs } = this.model;
    this.updateUI();
    this.showTime();
    this.updateBoats();
    this.mapMgr.refresh(rl);
    this.updatePerRank(pr, prs);
    this.updateSerRank(sr, srs);
  }

  // ---- the river ----

  private layRiver(): void {
    this.isMap = false;
    this.mapMgr.setMap(this.model.mn, this.model.brl);
    this.sceneToStart();
  }

  sceneToStart(): void {
    const [x = 0, y = 0] = DragonBoatConfig.angleCoor;
    this.mapMgr.sceneTo(x, y);
  }

  private updateBoats(): void {
    const { model } = this;
    const own = model.getMyBoat();
    const server = Number(modelOf(ControllerConst.Avatar)?.getRoleInfo()?.server_id ?? 0);
    const lookOf = (boat: Boat) =>
      boat === own ? BoatLook.own : boat.sid === server ? BoatLook.friend : BoatLook.other;
    this.mapMgr.updateBoats(model.bls, lookOf);
    this.mapMgr.sceneLockTargetByTid(own?.tid);
  }

  addFinishEffect(): void {
    App.SkeletonUtils?.addUIEffect(this.gEffect, fireworks, 0, 0, 1);
  }

  addMoShuiEffect(): void {
    App.SkeletonUtils?.addUIEffect(this.gEffect, splash, 0, 0, 1);
  }

  // ---- what the lord can do ----

  private updateUI(): void {
    const { model } = this;
    const own = model.getMyBoat();
    this.runGrp.visible = own !== undefined;
    this.readyGrp.visible = !own;
    this.foldWhileRowing(own !== undefined);
    this.btnStart.visible = model.st > 0;
    // Grey, not disabled: a tap tells that it takes a crew.
    this.btnStart.grey = model.mt.length === 0;
    this.boatTeam.update(model);
    this.boatMyTeam.update(model.mt);
    const held = DragonBoatConfig.skill[own?.sk ?? 0];
    this.btnSkill.visible = !held;
    this.heldGrp.visible = !!held;
    this.imgSkill.source = held?.icon ?? '';
    this.labSkillDesc.markup = held?.explain ?? App.tr(20856);
    const { directionCD, skillCD } = DragonBoatConfig;
    const turnLeft = () => own?.getTurnCD() ?? 0;
    this.ltCDAnima.set(turnLeft, directionCD);
    this.rtCDAnima.set(turnLeft, directionCD);
    this.skCDAnima.set(() => (held ? 0 : (own?.getSkillCD() ?? 0)), skillCD);
  }

  /** Leaves of the rankings only the own places; a tap brings them back. */
  private fold(isFolded: boolean): void {
    for (const places of [this.perPlaces, this.serPlaces]) places.visible = !isFolded;
    for (const ranking of [this.perGp, this.serGp]) ranking.height = rankingHeights[isFolded ? 'folded' : 'whole'];
  }
  private readonly foldWhileRowing = whenChanged((isRowing: boolean) => this.fold(isRowing));

  private turn(to: Turn): void {
    this.applyFunc(DragonBoatConst.BOAT_TURN_REQ, to);
  }

  private drawSkill(): void {
    const own = this.model.getMyBoat();
    if (own && !own.sk) this.applyFunc(DragonBoatConst.BOAT_RANDOM_SKILL_REQ);
  }

  private start(): void {
    if (this.model.mt.length === 0) say(20867);
    else this.applyFunc(DragonBoatConst.BOAT_START_GAME_REQ);
  }

  // ---- time ----

  private showTime(): void {
    const { opening, ending } = this.model;
    const next = [opening, ending].find(({ left }) => left > 0);
    if (opening.left > 1) this.hasAsked = false;
    if (next && next === this.shown) return;
    this.shown = next;
    this.clock.start(next);
    if (!next) this.timeLb.text = App.tr(20850);
  }

  private timeIsUp(): void {
    const isOpening = this.shown === this.model.opening;
    this.showTime();
    if (!isOpening || this.hasAsked) return;
    this.hasAsked = true;
    this.load();
  }

  // ---- places ----

  private readonly updatePerRank = whenChanged((pr: number, prs: DragonBoatModel['prs']) => {
    this.myRankLb.markup = App.tr(5910, pr > 0 ? pr : App.tr(5911));
    this.emptyTips1.visible = prs.length === 0;
    const rows = this.model.initPreData().map((crew) => ({
      r: crew[0]?.r ?? 0,
      t: crew[0]?.t ?? 0,
      names: crew.map(({ n }) => n),
    }));
    this.perList.refreshList(rows);
  });

  private readonly updateSerRank = whenChanged((sr: number, srs: DragonBoatModel['srs']) => {
    this.serverRankLb.markup = App.tr(20855, sr > 0 ? sr : App.tr(5911));
    this.emptyTips2.visible = srs.length === 0;
    this.serList.refreshList(sortedBy(srs, ({ r }) => r).map(({ r, t, n }) => ({ r, t, names: [n] })));
  });
}
