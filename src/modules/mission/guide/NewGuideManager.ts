import { layerOf } from '#common/game/places.ts';
import { registerClass } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { modelOf } from '#framework/modelOf.ts';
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

const windowLayers: readonly (Group | undefined)[] = [LayerManager.UI_Main, LayerManager.UI_Popup];

/** Seconds. */
const lostAfter = 5;

/** Where a run of steps stands, and what has started it. */
interface Run {
  readonly currStepId: number | undefined;
  readonly currTaskId: number | undefined;
  readonly currPlotId: number | undefined;
}

/**
 * The tutorial, `App.NewGuideManager`: one current step for the whole client. From its base upwards: `GuideOverlays` has
 * finger and tip, `GuideDisplay` shows a step, `GuideSteps` walks a run, `GuideReturns` leads back to it, `GuideTriggers`
 * starts one.
 */
export class NewGuideManager extends GuideTriggers {
  /** Seconds without a touch before the task bar usually shows its idle finger, and those for which its hint stays. */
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

  /**
   * A login begins. Gives the run that it ends. The controls stay registered: after a lost connection their screens are
   * still open.
   */
  resetGuide(): Run {
    const { currStepId, currTaskId, currPlotId } = this;
    this.forgetRun();
    this.hideFinger();
    this.guideFinger?.release();
    this.guideFingerShield?.destroy();
    this.guideFinger = undefined;
    this.guideFingerShield = undefined;
    return { currStepId, currTaskId, currPlotId };
  }

  /** After a reconnect: the run goes on if its finger stands in an open window. Else it starts again in the city. */
  resumeRun(run: Run): void {
    const control = this.getFingerUi(GuideConfig.getGuideData(run.currStepId)?.fingerId ?? 0);
    if (!control || !windowLayers.includes(layerOf(control))) return;
    this.currStepId = run.currStepId;
    this.currTaskId = run.currTaskId;
    this.currPlotId = run.currPlotId;
    App.TimerManager.doFrame(1, 1, this.showNewGuideAgain, this);
  }

  private forgetRun(): void {
    this.returns.clear();
    this.currStepId = undefined;
    this.currTaskId = undefined;
    this.waitingTaskId = undefined;
    this.currPlotId = undefined;
  }

  // ---- for a lord who does nothing ----

  /** Seconds without a touch after which he is shown his quest. Who has left its lesson, or has none yet, is lost sooner. */
  get patience(): number {
    const isLed = this.currTaskId !== undefined || modelOf(ControllerConst.Plot)?.isLeading;
    const hasLeft = isLed && !this.currStep && !this.isChoosing;
    return GuideConst.isOpen && hasLeft ? Math.min(lostAfter, this.standbyTime) : this.standbyTime;
  }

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
