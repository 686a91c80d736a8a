import { sortedBy } from '#common/records/sortedBy.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { GrowFundVo } from './GrowFundVo.ts';
import { LevelKind } from './messages.ts';

/** A level that pays. */
export interface FundTarget {
  readonly taskId: number;
  readonly kind: number;
  readonly need: number;
  /** The level now. */
  readonly level: number;
  readonly items: readonly Reward[];
  readonly state: AwardState;
}

export const palaceLevel = () => modelOf(ControllerConst.Build)?.getBuildNowLv(BuildId.PALACE) ?? 0;
export const lordLevel = () => modelOf(ControllerConst.Avatar)?.getLv() ?? 0;

export class GrowFundModel extends ActivityBaseModel<GrowFundVo> {
  constructor() {
    super(ActivityIds.GROW_FUND, GrowFundVo, ViewConst.GrowFundView);
  }

  /** What can be claimed stands first. */
  getTargets(): FundTarget[] {
    const { conf, award = [] } = this.actData ?? {};
    const levels: Readonly<Record<number, number>> = {
      [LevelKind.palace]: palaceLevel(),
      [LevelKind.lord]: lordLevel(),
    };
    const targets = (conf?.target ?? []).map(({ k: taskId, v: { k: kind, v: need } }, at) => {
      const level = levels[kind] ?? 0;
      const items = conf?.rw[at]?.v ?? [];
      return { taskId, kind, need, level, items, state: claimState(award.includes(taskId), level >= need) };
    });
    return sortedBy(
      targets,
      ({ state }) => state,
      ({ taskId }) => taskId,
    );
  }

  rewardNum(): number {
    return this.actData?.buy ? this.getTargets().filter(({ state }) => state === AwardState.CAN_GET).length : 0;
  }

  // ---- the boxes of all lords ----

  /** Lords who must have bought the fund, and what is in the box. */
  getBoxList(): { readonly score: number; readonly items: readonly Reward[] }[] {
    return (this.actData?.conf?.rwa ?? []).map(({ v: { k: score, v: items } }) => ({ score, items }));
  }

  getMaxScore(): number {
    return Math.max(0, ...this.getBoxList().map(({ score }) => score));
  }

  getBoxStatus(score: number, box: number): MissionState {
    const { hb = 0, allAward = [] } = this.actData ?? {};
    if (hb < score) return MissionState.NotFinish;
    return allAward.includes(box) ? MissionState.HavedGet : MissionState.CanGet;
  }

  /** Boxes that wait for him, whether he has bought the fund or not. */
  boxNum(): number {
    return this.getBoxList().filter(({ score }, at) => this.getBoxStatus(score, at + 1) === MissionState.CanGet).length;
  }

  override isFinished(): boolean {
    return this.isGetAllReward();
  }

  /** Nothing is left for now. The hub hides the event until more lords buy the fund and open another box. */
  isGetAllReward(): boolean {
    const { conf, award = [] } = this.actData ?? {};
    return !!conf && this.boxNum() === 0 && award.length === conf.target.length;
  }

  override hidesSign(): boolean {
    return this.boxNum() === 0;
  }

  protected override getTodo(): number {
    return this.rewardNum() + this.boxNum();
  }
}
