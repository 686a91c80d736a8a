import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

export const currentTask = () => modelOf(ControllerConst.Mission)?.getCurAgencyTask();

/** The reward of a task that the fight has finished was held back until its post had fallen. */
export function showFinishTaskDlg(): void {
  const task = SequeneceUtils.curMissonVo;
  SequeneceUtils.curMissonVo = undefined;
  if (task) SequeneceUtils.showDlgTaskPrize(task, true);
}

/**
 * The first chapter has no task bar that would lead a player back to his lesson or his reward after he has closed a screen,
 * lost a fight or touched the finger away.
 */
export function resumeLesson(): void {
  const [guide, task] = [App.NewGuideManager, currentTask()];
  if (!task || !SequeneceUtils.getIsSequeneceFree() || SequeneceUtils.curMissonVo) return;
  if (task.isFinished) SequeneceUtils.showDlgTaskPrize(task, true);
  else if (guide && !guide.guideFinger?.visible) {
    if (guide.getFingerUi(guide.getFingerId() ?? 0)) guide.showNewGuideAgain();
    else guide.showNewGuideByTask(true);
  }
}
