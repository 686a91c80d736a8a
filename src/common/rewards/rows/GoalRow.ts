import type { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AwardRow } from './AwardRow.ts';

/** Base of the rows of goals that are reached by playing. */
export abstract class GoalRow<Entry> extends AwardRow<Entry> {
  protected showGoal(title: string, count: number, goal: number, award: readonly Reward[], state: AwardState): void {
    this.showAward({ titleLb: title, way: { reached: count, goal }, award, awardState: state });
  }
}
