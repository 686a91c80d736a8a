import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { TimeLimitRecBody } from './messages.ts';

/** The record of all three limited recruit events. */
export class TimeLimitRecVo extends ActivityVo {
  /** Free draws that the lord has had; in the third event, all draws towards its hero. */
  count = 0;
  /** Free draws that there are; in the third event, those that he has had. */
  freeCount = 0;
  /** Price of one draw, and of ten. */
  cost: readonly Reward[] = [];
  /** The first is what every draw brings besides. */
  drop: readonly Reward[] = [];
  banHero: readonly number[] = [];

  override updateData(body: TimeLimitRecBody): void {
    super.updateData(body);
    const { count = -1, freeCount = -1 } = body;
    if (count >= 0) this.count = count;
    if (freeCount >= 0) this.freeCount = freeCount;
    this.cost = body.cost ?? this.cost;
    this.drop = body.drop ?? this.drop;
    this.banHero = body.shield ?? this.banHero;
  }
}
