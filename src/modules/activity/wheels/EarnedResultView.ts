import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { DrawResultView } from '../games/DrawResultView.ts';

/** What a wheel with earned turns has brought. */
export abstract class EarnedResultView extends DrawResultView {
  private times = 1;

  protected abstract spin(times: number): void;
  protected abstract get turns(): number;

  protected reveal(times: number, rewards: readonly Reward[]): void {
    super.open(rewards.map(({ k, v }) => ({ item: { id: k, c: v } })));
    this.times = times;
    this.showTurnTableCost();
  }

  private showTurnTableCost(): void {
    this.showNext({ label: App.tr(this.times === 1 ? 11033 : 11034) });
  }

  /** Plays again on the page below, if he has the turns for it. */
  override onClickBtn(): void {
    if (this.turns >= this.times) this.spin(this.times);
    this.closeSelf();
  }
}
