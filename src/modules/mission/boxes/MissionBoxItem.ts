import { Component, withSkin } from '#engine/layout/Component.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MissionConst } from '../mission/MissionConst.ts';
import { MissionBoxSkin } from './MissionBoxSkin.ts';

const glow = 'plix_gnkq_yg_aa_001';
const beat = 800;

const pictures: Readonly<Record<MissionState, string>> = {
  [MissionState.CanGet]: '',
  [MissionState.NotFinish]: 'v1_fuliczjj_box3_png',
  [MissionState.HavedGet]: 'v1_fuliczjj_box1_png',
};

/** A box that a score opens: of the daily tasks, or with `growFund` of that event. */
export class MissionBoxItem extends withSkin(Component, MissionBoxSkin) {
  private boxState: MissionState = MissionState.NotFinish;
  score = 0;
  /** The box's number in the event. */
  growFund = 0;

  protected override childrenCreated(): void {
    this.shineImg.glowing = true;
    this.boxBtn.on('tap', this.act, this);
    this.on('added', this.show, this).on('removed', this.show, this);
  }

  /** What is left out stays as it was. */
  setData({ state, score, growFund }: { state?: MissionState; score?: number; growFund?: number }): void {
    this.score = score || this.score;
    this.growFund = growFund || this.growFund;
    if (!state || state === this.boxState) return;
    this.boxState = state;
    this.make();
    this.show();
  }

  private show(): void {
    const { lightImg, shineImg } = this;
    const isReady = this.boxState === MissionState.CanGet;
    this.boxImg.source = pictures[this.boxState];
    this.readyGrp.visible = isReady;
    this.boxBtn.dot = isReady;
    for (const picture of [lightImg, shineImg]) Tween.remove(picture);
    App.SkeletonUtils?.removeEffect(this.effectGrp, glow);
    if (!isReady || !this.onStage) return;
    App.SkeletonUtils?.addUIEffect(this.effectGrp, glow, 0, 0, -1, { scaleX: 0.3, scaleY: 0.3 });
    Tween.get(lightImg, { loop: true }).set({ scale: 1 }).to({ scale: 1.1 }, beat).to({ scale: 1 }, beat);
    const [small, large] = [
      { scale: 1, alpha: 0.2 },
      { scale: 1.1, alpha: 0.65 },
    ];
    Tween.get(shineImg, { loop: true }).set(small).to(large, beat).to(small, beat);
  }

  private act(): void {
    const { score, boxState: state, growFund } = this;
    if (growFund) App.ViewManager.open(ViewConst.GrowFundRewardView, score, state, growFund);
    else if (state === MissionState.CanGet) {
      App.ControllerManager.applyFunc(ControllerConst.Mission, MissionConst.MISSION_GET_DAILY_TRS_REQ, score);
    } else App.ViewManager.open(ViewConst.MissionBoxReward, score, state === MissionState.HavedGet);
  }
}
