import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SevenDayConst } from './SevenDayConst.ts';
import type { SevenDayTaskVo } from './SevenDayTaskVo.ts';

/** Goals of this kind have no button: they are reached by coming back. */
const login = 30;

/** A goal of the chosen day. */
export class SevenDayTaskItem extends AwardRow<SevenDayTaskVo> {
  protected override dataChanged(): void {
    const task = this.data;
    const open = task.mode === login ? AwardState.CANNOT_GET : AwardState.GO_TO;
    this.showAward({
      award: ItemConfig.getDropById(task.dropId).map(({ id: k, c: v }) => ({ k, v })),
      awardState: claimState(task.isFinish() && task.isGet(), task.isFinish(), open),
      titleLb: task.describe,
      way: { reached: task.getPro(), goal: task.num },
    });
  }

  protected act(): void {
    const { taskId, linked } = this.data;
    const claim = SevenDayConst.SEVENDAY_BOSS_GET_AWARD_REQ;
    if (this.data.isCanGet()) App.ControllerManager.applyFunc(ControllerConst.SevenDay, claim, taskId);
    else if (linked && !this.data.isFinish()) ShowUtils.jump(linked);
  }
}
