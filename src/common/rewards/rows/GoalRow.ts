import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AwardRow } from './AwardRow.ts';

/** Base of the rows of goals that are reached by playing. One that is still open has neither a button nor a stamp. */
export abstract class GoalRow<Entry> extends AwardRow<Entry> {
  protected showGoal(title: string, count: number, goal: number, award: readonly Reward[], state: AwardState): void {
    const isReached = count >= goal;
    this.showAward({
      titleLb: title,
      tipLb: App.tr(20186, App.tr(isReached ? 1419 : 1420, isReached ? goal : count), goal),
      award,
      awardState: state === AwardState.CANNOT_GET ? AwardState.NO_SHOW : state,
    });
  }
}
