import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HomeTaskView } from '../task/HomeTaskView.ts';
import { HeadSigns } from './HeadSigns.ts';

/** The part of the bar with the line of quests. */
export class HeadTask extends HeadSigns {
  protected taskItem: HomeTaskView | undefined;

  override updateByAvatarModel(): void {
    super.updateByAvatarModel();
    this.taskItem?.updateGuideState();
  }

  /** The line of quests is there while there is anything to tell. */
  updateTaskShow(): void {
    if (modelOf(ControllerConst.Mission)?.getHomeTaskData() || modelOf(ControllerConst.Plot)?.getHomeShowPlotTag()) {
      this.taskItem ??= this.taskGroup.add(new HomeTaskView());
      this.taskItem.updateTaskShow();
      return;
    }
    this.taskItem?.cancleTaskFingerGuide();
    this.taskItem?.destroy();
    this.taskItem = undefined;
  }

  /** Does what a tap on the task's line does. */
  onTaskHandler(): void {
    this.taskItem?.onTaskHandler();
  }

  /** Called when the player comes back from a chapter that he has won. */
  setTaskFingerGuide(): void {
    this.taskItem?.cancleTaskFingerGuide();
    this.taskItem?.setTaskFingerGuide();
  }
}
