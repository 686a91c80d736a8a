import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { product } from '#common/text/decimals.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { DrawType, SlotKind } from '../slots/SlotConst.ts';
import { SlotVo } from '../slots/SlotVo.ts';
import type { SuperSlotBody } from './messages.ts';

export class SuperSlotVo extends SlotVo {
  protected readonly kind = SlotKind.paid;
  singleCost: Reward = { k: 0, v: 0 };
  /** Price of ten plays at once, as a share of ten single prices. */
  tenCost = 1;
  freeCount = 0;
  drawCount = 0;
  dropId = 0;

  override updateData(body: SuperSlotBody): void {
    super.updateData(body);
    this.singleCost = body.singleCost ?? this.singleCost;
    this.tenCost = body.tenCost ?? this.tenCost;
    this.freeCount = body.freeCount ?? this.freeCount;
    this.drawCount = body.drawCount ?? this.drawCount;
    this.dropId = body.dropId ?? this.dropId;
  }

  /** Free plays that are left. */
  get free(): number {
    return this.freeCount - this.drawCount;
  }

  priceOf(type: number): Reward {
    const { k, v } = this.singleCost;
    return { k, v: type === DrawType.ten ? product(v * 10, this.tenCost) : v };
  }

  /** What every play brings besides. */
  get bonus(): Drop | undefined {
    return ItemConfig.getDropById(this.dropId)[0];
  }
}
