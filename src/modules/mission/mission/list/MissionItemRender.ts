import { fingerAt } from '#common/guide.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { followTask } from '../followTask.ts';
import { MissionConst } from '../MissionConst.ts';
import type { TaskHeading } from '../MissionModel.ts';
import { MissionDailyVo, type MissionVo } from '../MissionVo.ts';
import { MissionItemSkin } from './MissionItemSkin.ts';
import { progressLine } from './progressLine.ts';
import { chipsOfDrop } from './RewardChip.ts';

type TaskListEntry = TaskHeading | { readonly task: MissionVo; readonly guideType?: Finger | undefined };

/** Rows for tasks. The tutorial's finger may point at the first one that is not claimed yet. */
export function entriesOf(tasks: readonly MissionVo[], finger: Finger): TaskListEntry[] {
  const first = tasks.find(({ state }) => state !== MissionState.HavedGet);
  return tasks.map((task) => ({ task, guideType: task === first ? finger : undefined }));
}

/** A task of any kind, or the heading above some. */
export class MissionItemRender extends rowOf(MissionItemSkin)<TaskListEntry> {
  protected override childrenCreated(): void {
    this.taskBtn.on('tap', this.act, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.currentState = 'isTop' in data ? 'heading' : '';
    fingerAt(this.taskBtn, 'task' in data && data.guideType);
    if ('isTop' in data) this.titleLb.text = App.tr(data.isTop === 1 ? 5517 : 5518);
    else this.showTask(data.task);
  }

  private showTask(task: MissionVo): void {
    const canGet = task.state === MissionState.CanGet;
    const points = task instanceof MissionDailyVo ? [{ icon: 'v1_img_huoyue_png', amount: task.score }] : [];
    this.iconSlot.icon = task.icon;
    this.descLb.markup = progressLine(task.desc, task.curNum, task.targetNum);
    this.chips.data = [...points, ...chipsOfDrop(task.dropId)];
    this.doneLb.visible = task.state === MissionState.HavedGet;
    this.taskBtn.visible = !this.doneLb.visible;
    this.taskBtn.colour = canGet ? 'jade' : 'blue';
    this.taskBtn.label = App.tr(canGet ? 5514 : 5513);
  }

  private act(): void {
    if (!('task' in this.data)) return;
    const { task } = this.data;
    if (task.state === MissionState.NotFinish) followTask(task);
    else App.ControllerManager.applyFunc(ControllerConst.Mission, MissionConst.MISSION_FINISH_REQ, task.id);
  }
}
