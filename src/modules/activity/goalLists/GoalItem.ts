import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { EventGoal } from './GoalListVo.ts';

/** Base of the rows of events that are lists of goals. */
export abstract class GoalItem extends AwardRow<EventGoal> {
  protected abstract claim(goal: number): void;

  protected override dataChanged(): void {
    const { describe, finish, tarNum, dropId, awdState, linked } = this.data;
    const leadsOn = awdState === AwardState.CANNOT_GET && linked;
    this.showAward({
      award: ItemConfig.getDropById(dropId).map(({ id: k, c: v }) => ({ k, v })),
      awardState: leadsOn ? AwardState.GO_TO : awdState,
      titleLb: describe,
      way: { reached: finish, goal: tarNum },
    });
  }

  protected act(): void {
    const { taskId, awdState, linked } = this.data;
    if (awdState === AwardState.CAN_GET) this.claim(taskId);
    else if (linked) ShowUtils.jump(linked);
  }
}
