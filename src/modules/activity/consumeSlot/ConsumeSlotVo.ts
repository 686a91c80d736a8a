import type { Reward } from '#framework/net/Messages.ts';
import { SlotKind } from '../slots/SlotConst.ts';
import { SlotVo } from '../slots/SlotVo.ts';
import type { ConsumeSlotBody } from './messages.ts';

export class ConsumeSlotVo extends SlotVo {
  protected readonly kind = SlotKind.spending;
  /** What has to be spent for a play. */
  singleCost: Reward = { k: 0, v: 0 };
  /** Plays that the lord has. */
  canDrawCount = 0;

  override updateData(body: ConsumeSlotBody): void {
    super.updateData(body);
    this.singleCost = body.singleCost ?? this.singleCost;
    this.canDrawCount = body.canDrawCount ?? this.canDrawCount;
  }
}
