import { EarnedResultView } from '../wheels/EarnedResultView.ts';
import { spin, turnsLeft } from './ConsumeRotateView.ts';
import type { RotateSlot } from './messages.ts';

export class ConsumeRotateGetItemView extends EarnedResultView {
  protected readonly spin = spin;

  protected get turns() {
    return turnsLeft();
  }

  override open(times: number, prizes: readonly RotateSlot[]): void {
    this.reveal(
      times,
      prizes.map(({ v }) => v),
    );
  }
}
