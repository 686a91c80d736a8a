import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { SlotPrize } from './messages.ts';
import type { SlotVo } from './SlotVo.ts';

/** Base of the models of events with reels: keeps what the last play has won until the reels have shown it. */
export abstract class SlotModel<Vo extends SlotVo = SlotVo> extends ActivityBaseModel<Vo> {
  /** `DrawType` */
  slotType = 1;
  rewards: readonly SlotPrize[] = [];
  suitIds = 0;

  keepResult(type: number, rewards: readonly SlotPrize[]): void {
    Object.assign(this, { slotType: type, rewards, suitIds: rewards[0]?.suit ?? 0 });
  }
}
