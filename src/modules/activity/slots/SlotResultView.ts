import { App } from '#framework/App.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { DrawResultView } from '../games/DrawResultView.ts';
import type { SlotPrize } from './messages.ts';
import { SlotView } from './SlotView.ts';

/** What the reels have won. */
export abstract class SlotResultView extends DrawResultView {
  protected abstract readonly page: ViewId;
  /** `DrawType` */
  times = 1;

  override open(times: number, rewards: readonly SlotPrize[] = []): void {
    this.times = times;
    super.open(rewards.map(({ reward: { k, v }, eq }) => ({ item: { id: k, c: v }, ...(eq && { serverVo: eq }) })));
    this.showTurnTableCost();
  }

  /** What the same costs again. */
  protected abstract showTurnTableCost(): void;

  /** Closed by one of its buttons: the reels return to rest. */
  override closeSelf(): void {
    const page = App.ViewManager.getOpenView(this.page);
    if (page instanceof SlotView) page.initSlotImg();
    super.closeSelf();
  }
}
