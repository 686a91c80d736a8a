import { SlotKind } from '../slots/SlotConst.ts';
import { SlotVo } from '../slots/SlotVo.ts';
import type { RichSlotBody } from './messages.ts';

export class RichSlotVo extends SlotVo {
  protected readonly kind = SlotKind.topUp;
  /** What has to be topped up for a play. */
  singleCost: number = 0;
  /** Plays that the lord has. */
  canDrawCount = 0;

  override updateData(body: RichSlotBody): void {
    super.updateData(body);
    this.singleCost = body.singleCost ?? this.singleCost;
    this.canDrawCount = body.canDrawCount ?? this.canDrawCount;
  }
}
