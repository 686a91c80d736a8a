import { registerClass } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import type { FreeRow } from '#modules/avatar/profile/config/rows.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { fingerOfBuilding, type Spot } from './fingers/buildings.ts';
import type { TapCallback } from './fingers/FingerRegistry.ts';
import { GuideConfig } from './GuideConfig.ts';
import { GuideTriggers } from './GuideTriggers.ts';
import { drawIdleHint } from './idleHints.ts';
import { BaseGuideLayer } from './overlays/BaseGuideLayer.ts';

type Sign = Part & { getType(): BuildBubbleType | undefined };

const signs = [
  ['freeSign', BuildBubbleType.FREESPEEDUP],
  ['doneSign', BuildBubbleType.INFANTRYFINISH],
] as const;

/**
 * The tutorial, `App.NewGuideManager`: one current step for the whole client. From its base upwards: `GuideOverlays` has
 * finger and tip, `GuideDisplay` shows a step, `GuideSteps` walks a run, `GuideTriggers` starts one.
 */
export class NewGuideManager extends GuideTriggers {
  /** Seconds without a touch before the task bar shows its idle finger, and those for which its hint stays. */
  standbyTime = 15;
  standbyOver = 5;
  /** When that finger was last put up, by `clock.now`. */
  freeTaskTime = 0;

  init(): void {
    this.release();
    this.initData();
  }

  release(): void {
    this.forgetRun();
    this.fingerUis.clear();
    this.recorder.forget();
    this.rewardKey.clear();
    this.plotStepIds.clear();
  }

  initData(): void {
    for (const { step, missionId, fingerId, plotid } of GuideConfig.getAllGuideData().values()) {
      if (missionId && fingerId === GuideConst.task_reward_btn) this.rewardKey.set(missionId, step);
      if (plotid) this.plotStepIds.set(plotid, step);
    }
    this.standbyTime = Number(AvatarConfig.getInitValue('standbyTime') ?? this.standbyTime);
    this.standbyOver = Number(AvatarConfig.getInitValue('standbyOver') ?? this.standbyOver);
    this.resetBreakTime();
  }

  /** A login begins. The controls stay registered: after a lost connection their screens are still open. */
  resetGuide(): void {
    this.forgetRun();
    this.hideFinger();
    this.guideFinger?.release();
    this.guideFingerShield?.destroy();
    this.guideFinger = undefined;
    this.guideFingerShield = undefined;
  }

  private forgetRun(): void {
    this.currStepId = undefined;
    this.currTaskId = undefined;
    this.lastTaskId = undefined;
    this.currPlotId = undefined;
  }

  // ---- for a lord who does nothing ----

  resetFreeTaskTime(): void {
    this.freeTaskTime = clock.now();
  }

  /** Something that he could do now, chosen by chance. */
  getTaskGuide(): FreeRow | undefined {
    return drawIdleHint(Object.values(AvatarConfig.free));
  }

  // ---- buildings: each hook registers a control under the finger of its building, or with false withdraws it ----

  private hook(spot: Spot) {
    return (control: Part, building: BuildVo, add: boolean, tapped?: TapCallback): void => {
      const finger = fingerOfBuilding(building.id, spot);
      if (finger && add) this.setNewGuideFinger(control, finger, tapped);
      else if (finger) this.setNewGuideFingerDel(control, finger);
    };
  }

  readonly registeredCreateUi = this.hook('create');
  readonly registeredBuildLvUi = this.hook('levelUp');
  readonly registeredSpeedLvUi = this.hook('speedUp');
  readonly registeredEnterUi = this.hook('enter');
  readonly registeredTrainLvUi = this.hook('train');
  readonly registeredCitytrapLvUi = this.hook('trap');

  /** Unlike the others, it withdraws with true. */
  registeredBuildSelfEnter(picture: Part, building: BuildVo, withdraws: boolean, tapped?: TapCallback): void {
    this.hook('self')(picture, building, !withdraws, tapped);
  }

  /** A sign that announces something else by now loses its former finger. */
  registeredBubbleUi(sign: Sign, building: BuildVo, add: boolean, tapped?: TapCallback): void {
    for (const [spot, type] of signs) this.hook(spot)(sign, building, add && sign.getType() === type, tapped);
  }
}

LayerManager.GUIDE = new BaseGuideLayer();
registerClass('NewGuideManager', NewGuideManager);
