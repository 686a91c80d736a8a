import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { KingBattleConfig } from '../KingBattleConfig.ts';
import { KINGBATTLE_EXP, KingBattleConst } from '../KingBattleConst.ts';
import type { KingBattleController } from '../KingBattleController.ts';
import type { RiseFrom } from '../KingBattleModel.ts';
import { KingBattleViewSkin } from './KingBattleViewSkin.ts';
import { playRise, showSegment } from './rise.ts';

const search = 'plix_ppzhong_sdh_001';
const endsWait: readonly Notice[] = [
  ProtoType.KINGBATTLE_BATTLE_INFO_PUSH,
  ProtoType.KINGBATTLE_EXCEPTION_HANDLING_RES,
];

/** The player's season, and the search for a rival. */
export class KingBattleView extends viewOf(KingBattleViewSkin)<KingBattleController> {
  isWaiting = false;
  private waited = 0;
  /** The request that leaves a search. Its answer ends any wait, so the next one begins after it. */
  private leaving: ServerRequest | undefined;
  private dial: Image | undefined;

  protected override childrenCreated(): void {
    this.tipLb1.text = TipsConfig.getHelpContent(67);
    this.recordBtn.on('tap', () => void App.ViewManager.open(ViewConst.KingBattleReportView));
    this.tipLb3.on('tap', () => void App.ViewManager.open(ViewConst.FightNumAwardView));
    this.botBtn.on('tap', this.onBotBtnTap, this);
    this.cancelBtn.on('tap', this.leaveWait, this);
    // Nobody yet: only his shadow.
    assign(this.rivalImg, { tint: 0, scaleX: -1, anchorX: '50%' });
    fingerWaitsAt(this.botBtn, 'kingbattle_match_btn');
  }

  override open(): void {
    super.open();
    const info = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (info) {
      this.roleImg.source = AvatarConfig.getRoleImg(info.icon);
      this.nameLb.text = info.n;
    }
    this.draw();
  }

  override close(): void {
    this.leaveWait();
    super.close();
  }

  override updateByModel(_model: BaseModel, notice: Notice): void {
    if (endsWait.includes(notice)) this.endWait();
    this.draw();
  }

  private draw(): void {
    const { model } = this.controller;
    const { tw, td, r, t } = model;
    this.timeLb.text = t === undefined ? '–' : DateUtils.getFormatBySecond11(t, '.');
    this.rankLb.text = r > 0 ? formatCount(r) : '–';
    this.winLb.text = App.tr(10705, tw, td);
    this.winRateLb.text = tw + td > 0 ? App.tr(10708, model.getWinRateStr(), tw + td) : App.tr(10706);
    this.rowLb.text = model.getWinningStreak();
    this.tipLb3.text = App.tr(10748, model.getLeftFightNum());
    showSegment(this, model.sg);
    this.starGrp.show(model);
    this.showWait();
  }

  // ---- the wait ----

  private onBotBtnTap(): void {
    if (this.isWaiting) return;
    if (this.controller.model.getIsOverMatch()) {
      say(10752);
      return;
    }
    fingerTapped('kingbattle_match_btn');
    this.isWaiting = true;
    this.waited = 0;
    this.waitLb.text = DateUtils.formatByType(0, 3);
    App.TimerManager.doTimer(1000, KingBattleConfig.getMatchTime(), this.countDown, this);
    this.showWait();
  }

  private countDown(): void {
    this.waited += 1;
    const { waited } = this;
    this.waitLb.text = DateUtils.formatByType(1000 * waited, 3);
    const helpedAt = [KingBattleConfig.getNpcTime()];
    if (this.controller.model.getIsMatchCpu()) helpedAt.push(KingBattleConfig.getCpuTime());
    if (waited === KingBattleConfig.getMatchDelay()) this.applyFunc(KingBattleConst.KINGBATTLE_MATE_REQ);
    else if (helpedAt.includes(waited)) this.except(KINGBATTLE_EXP.MATCH_DETAY);
    if (waited >= KingBattleConfig.getMatchTime()) this.giveUp();
  }

  private except(kind: KINGBATTLE_EXP): ServerRequest | undefined {
    return this.applyFunc(KingBattleConst.KINGBATTLE_EXCEPTION_HANDLING_REQ, kind);
  }

  private endWait(): void {
    this.isWaiting = false;
    App.TimerManager.remove(this.countDown, this);
  }

  /** There is nobody to wait for. */
  giveUp(): void {
    this.endWait();
    this.showWait();
  }

  /** Leaves the search. Whatever the server says to it, the player waits no longer. */
  private leaveWait(): void {
    if (!this.isWaiting) return;
    this.endWait();
    this.leaving = this.except(KINGBATTLE_EXP.LEAVE_MATCH);
    void this.leaving?.done().then(() => this.isShow() && this.showWait());
    this.showWait();
  }

  private showWait(): void {
    const { isWaiting } = this;
    for (const part of [this.waitGrp, this.waitLb, this.searchGrp]) part.visible = isWaiting;
    for (const part of [this.rivalLb, this.idleGrp]) part.visible = !isWaiting;
    this.botBtn.enabled = !isWaiting && !this.leaving?.waiting;
    if (!isWaiting) {
      for (const place of [this.effect1, this.effect2]) App.SkeletonUtils?.removeEffect(place, search);
      this.dial?.destroy();
      this.dial = undefined;
      return;
    }
    const { min, sec } = KingBattleConfig.getWaitTime();
    this.tipLb2.text = min > 0 ? App.tr(10725, min, sec) : App.tr('约{0}秒', sec);
    if (this.dial) return;
    for (const [place, animation] of [
      [this.effect1, 'bf_1'],
      [this.effect2, 'bf_2'],
    ] as const)
      App.SkeletonUtils?.addUIEffect(place, search, 0, 0, -1, { animation, fromMiddle: true });
    const dial = assign(new Image('plix_ppz_dongh_A_d_00001_png'), { glowing: true, anchorX: '50%' });
    assign(dial, { anchorY: '50%', centerX: 0, centerY: 0, width: 280, height: 280 });
    this.dial = this.waitGrp.add(dial, 0);
    tweenOf(dial, { loop: true }).to({ rotation: -360 }, 2000);
  }

  // ---- after a duel ----

  playRankEffect(old: RiseFrom): void {
    const { model } = this.controller;
    this.starGrp.show(old);
    playRise(this, old.sg, model.sg, () => this.starGrp.show(model));
  }

  playStarEffect(old: RiseFrom): void {
    this.starGrp.gain(old, this.controller.model);
  }
}
