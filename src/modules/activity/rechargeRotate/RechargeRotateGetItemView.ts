/*
 * Shows the prizes of a spin, and takes both the turns left and the way to spin again from the
 * wheel's page, so that the two agree.
 */
import type { Reward } from '#framework/net/Messages.ts';
import { EarnedResultView } from '../wheels/EarnedResultView.ts';
import { spin, turnsLeft } from './RechargeRotateView.ts';

export class RechargeRotateGetItemView extends EarnedResultView {
  protected readonly spin = spin;

  protected get turns() {
    return turnsLeft();
  }

  override open(times: number, prizes: readonly Reward[]): void {
    this.reveal(times, prizes);
  }
}
