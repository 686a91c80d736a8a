import { formatRuns } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { DrawType } from './SlotConst.ts';
import { SlotView } from './SlotView.ts';
import type { SlotVo } from './SlotVo.ts';

/** The record of an event whose plays are earned. */
export interface EarnedPlays extends SlotVo {
  canDrawCount: number;
}

/** The page of such an event. */
export abstract class EarnedSlotView<Vo extends EarnedPlays> extends SlotView<Vo> {
  protected abstract play(type: DrawType): void;
  /** How plays are earned, and how many are left. */
  protected abstract tipOf(record: Vo): string;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // In the middle of the footer: no prices stand above them.
    for (const button of [this.oneBtn, this.tenBtn]) button.top = -6;
  }

  protected updateButtonLayer(record: Vo): void {
    // Once it is over, nothing earns a play any more.
    this.contGrp.tipLabel.text = record.isOver ? App.tr(20619, record.canDrawCount) : this.tipOf(record);
    this.oneBtn.show({ label: App.tr(1436, formatRuns(1)), enabled: record.canDrawCount >= 1 });
    this.tenBtn.show({ label: App.tr(1436, formatRuns(10)), enabled: record.canDrawCount >= 10 });
  }

  protected palyDraw(type: DrawType): void {
    this.play(type);
  }
}
