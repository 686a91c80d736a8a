import { IconViewType } from '#common/heads/IconViewType.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CentralPlainsArmySign } from '../armies/CentralPlainsArmySign.ts';
import { CentralPlainsCamp, CentralPlainsConst, CentralPlainsState } from '../CentralPlainsConst.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';
import { CentralPlainsJoinSkin } from './CentralPlainsJoinSkin.ts';

const { notExist, SignStart, SignEnd, BattleIn } = CentralPlainsState;
const { red, blue } = CentralPlainsCamp;

/** Rows of the channel's notices to which a player can subscribe: sign-up begins, the battle begins. */
const notices = [7, 8] as const;
const white = 16_777_215;

const results = { won: 'v1_font_zlzy_sl_png', lost: 'v1_font_zlzy_sb_png' } as const;
const sides = { own: 'v1_font_nszdzy_png', other: 'v1_font_dfzy_png' } as const;

/** The phase of the battlefield, its last result, and the ways to sign up and to enter. */
export class CentralPlainsJoinView extends viewOf(CentralPlainsJoinSkin)<CentralPlainsController> {
  private readonly seconds = new SecondTick(this, () => this.showTime());

  protected override childrenCreated(): void {
    this.signBtn.on('tap', () =>
      App.ViewManager.open(ViewConst.CentralPlainsPopupView, {
        titleLab: App.tr(5415),
        render: CentralPlainsArmySign,
        dataList: [1, 2, 3, 4, 5],
      }),
    );
    this.joinBtn.on('tap', this.enter, this);
  }

  override open(): void {
    super.open();
    for (const [at, notice] of notices.entries())
      WxUtils.createWxSubscribe([this.wxNoticeGp1, this.wxNoticeGp2][at], notice);
    this.seconds.start();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.updateByModel();
    this.applyFunc(CentralPlainsConst.PLAINS_PUSH_WINDOWS_REQ, 1);
  }

  override close(): void {
    this.applyFunc(CentralPlainsConst.PLAINS_PUSH_WINDOWS_REQ, 0);
    this.seconds.stop();
    for (const group of [this.wxNoticeGp1, this.wxNoticeGp2]) WxUtils.removeWxSubscribe(group);
    super.close();
  }

  override updateByModel(_model?: BaseModel, notice?: Notice): void {
    if (notice === ProtoType.PLAINS_WINDOWS_PUSH) return;
    const { model } = this.controller;
    const { s, n } = model;
    const isCalm = !model.isFighting && s !== notExist;
    const isBattle = s === SignEnd || s === BattleIn;
    this.showBest(isCalm);
    this.redLb.text = isBattle ? App.tr(20822, n[red] ?? 0) : '';
    this.blueLb.text = isBattle ? App.tr(20822, n[blue] ?? 0) : '';
    this.showSides(isCalm ? model.lw : 0, isCalm || isBattle ? model.lm : 0);
    this.joinBtn.grey = !model.isCanEnter();
    this.signBtn.enabled = s === SignStart;
    this.signBtn.colour = s === SignStart ? 'gold' : 'blue';
    this.joinBtn.colour = s === SignStart ? 'blue' : 'gold';
    this.signBtn.label = App.tr(s === SignEnd ? 20839 : 5415);
    this.signBtn.dot = s === SignStart && model.getJoinViewRed() > 0;
    this.showTime();
  }

  /** Who has beaten most armies in the last battle. */
  private showBest(isKnown: boolean): void {
    const { ico, v, sn, hkn, hk = 0 } = (isKnown && this.controller.model.hkivo) || {};
    this.head.visible = !!hkn;
    if (hkn) this.head.update(ico, undefined, IconViewType.ROLE, false, v);
    this.nameLb.text = hkn ?? App.tr(20773);
    this.serverLb.text = (hkn && sn) || '';
    this.killLb.markup = hkn ? App.tr(20785, white, white, hk) : '';
  }

  private showSides(winner: number, own: number): void {
    const has = winner === red || winner === blue;
    const isOfCamp = own === red || own === blue;
    this.redResultImg.source = has ? (winner === red ? results.won : results.lost) : '';
    this.blueResultImg.source = has ? (winner === blue ? results.won : results.lost) : '';
    for (const group of [this.redGrp, this.blueGrp])
      group.height = isOfCamp || has ? 250 : 166 + (this.redLb.text ? 40 : 0);
    this.redSideImg.source = isOfCamp ? (own === red ? sides.own : sides.other) : '';
    this.blueSideImg.source = isOfCamp ? (own === blue ? sides.own : sides.other) : '';
  }

  private showTime(): void {
    const { model } = this.controller;
    const { s, cd, scd } = model;
    if (s === SignStart) this.timeLb.text = App.tr(20776, DateUtils.formatByType(1000 * model.getCdByKey(cd, 'cd'), 1));
    else if (s === SignEnd)
      this.timeLb.text = App.tr(20829, DateUtils.formatByType(1000 * model.getCdByKey(scd, 'scd'), 1));
    else this.timeLb.text = App.tr(s === BattleIn ? 20775 : 20777);
  }

  private enter(): void {
    const { model } = this.controller;
    if (model.isCanEnter()) App.ViewManager.open(ViewConst.CentralPlainsGameView);
    else say(model.isFighting ? 20778 : 20777);
  }
}
