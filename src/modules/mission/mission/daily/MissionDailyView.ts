import { FireEventType } from '#boot/platform/FireEventType.ts';
import { assign } from '#engine/assign.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Label } from '#engine/display/Label.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MissionBoxItem } from '../../boxes/MissionBoxItem.ts';
import { entriesOf } from '../list/MissionItemRender.ts';
import { MissionConfig } from '../MissionConfig.ts';
import type { MissionController } from '../MissionController.ts';
import { MissionDailySkin } from './MissionDailySkin.ts';

/** All daily tasks together are worth so much. */
const fullScore = 230;
/** The share of the bar over which the boxes spread. */
const usable = 0.98;

/** Today's tasks, and the boxes that their points open. */
export class MissionDailyView extends viewOf(MissionDailySkin)<MissionController> {
  private boxes: MissionBoxItem[] = [];

  override open(): void {
    super.open();
    this.scoreBar.maximum = MissionConfig.getMaxDailyScore();
    if (this.boxes.length === 0) this.makeBoxes();
    this.updateByModel();
  }

  /** Makes the boxes, which stand above and below the bar in turn. */
  private makeBoxes(): void {
    const unit = (this.boxGrp.width * usable) / MissionConfig.getMaxDailyScore();
    this.boxes = MissionConfig.getDailyBoxLists().map(({ score }, at, all) => {
      const [x, side] = [unit * score, at % 2 === 0 ? -1 : 1];
      if (at < all.length - 1) {
        this.boxGrp.add(assign(new Fill(), { colour: '#ffe9ae', left: x - 1, top: -8, width: 2, height: 16 }));
      }
      this.boxGrp.add(
        assign(new Label(String(score), 'c s b night'), {
          left: x - 36,
          width: 72,
          height: 22,
          centerY: side * 24,
        }),
      );
      const box = this.boxGrp.add(assign(new MissionBoxItem(), { left: x - 36, centerY: side * 66 }));
      box.setData({ score });
      return box;
    });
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
