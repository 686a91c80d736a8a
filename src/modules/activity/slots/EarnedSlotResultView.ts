import { formatRuns } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { EarnedPlays } from './EarnedSlotView.ts';
import type { DrawType } from './SlotConst.ts';
import type { SlotModel } from './SlotModel.ts';
import { SlotResultView } from './SlotResultView.ts';

/** What reels with earned plays have won. */
export abstract class EarnedSlotResultView extends SlotResultView {
  protected abstract play(type: DrawType): void;
  protected abstract get model(): SlotModel<EarnedPlays> | undefined;

  protected showTurnTableCost(): void {
    const left = this.model?.actData?.canDrawCount ?? 0;
    this.showNext({ label: App.tr(1436, formatRuns(this.times)), enabled: left >= this.times });
  }

  override onClickBtn(): void {
    this.play(this.times as DrawType);
    this.closeSelf();
  }
}
