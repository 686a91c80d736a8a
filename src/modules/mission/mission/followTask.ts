import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { MissionBaseVo, type MissionVo } from './MissionVo.ts';

/** "Go" of a task. Its lesson may wait for the army that an earlier one has sent. */
export function followTask(task: MissionVo): void {
  const lesson = task instanceof MissionBaseVo ? task.guide : undefined;
  if (App.NewGuideManager?.waitsForArmy(lesson)) say(5534);
  else ShowUtils.jump(task.linked);
}
