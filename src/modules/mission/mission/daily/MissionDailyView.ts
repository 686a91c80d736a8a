import { FireEventType } from '#boot/platform/FireEventType.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { boxesOver } from '../../boxes/boxesOver.ts';
import type { MissionBoxItem } from '../../boxes/MissionBoxItem.ts';
import { entriesOf } from '../list/MissionItemRender.ts';
import { MissionConfig } from '../MissionConfig.ts';
import type { MissionController } from '../MissionController.ts';
import { MissionDailySkin } from './MissionDailySkin.ts';

/** Points that all daily tasks bring together. */
const fullScore = 230;

/** Today's tasks, and the boxes that their points open. */
export class MissionDailyView extends viewOf(MissionDailySkin)<MissionController> {
  private boxes: readonly MissionBoxItem[] = [];

  override open(): void {
    super.open();
    this.scoreBar.maximum = MissionConfig.getMaxDailyScore();
    if (this.boxes.length === 0) {
      const scores = MissionConfig.getDailyBoxLists().map(({ score }) => score);
      this.boxes = boxesOver(this.boxGrp, this.scoreBar.maximum, scores);
    }
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    this.scoreBar.value = model.gPoint;
    this.scoreLb.text = model.gPoint;
    for (const box of this.boxes) box.setData({ state: model.getBoxStatus(box.score) });
    this.taskList.refreshList(entriesOf(model.getDailyTasks(), 'daily_one_btn'));
    if (model.gPoint >= fullScore) void platform.fireEvent(FireEventType.UPDATEROLE, 'completeAllTask');
  }
}
