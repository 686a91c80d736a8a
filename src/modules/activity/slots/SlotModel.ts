import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { SlotBody, SlotPrize } from './messages.ts';
import type { SlotVo } from './SlotVo.ts';

/** Base of the models of events with reels: keeps what the last play has won until the reels have shown it. */
export abstract class SlotModel<Vo extends SlotVo = SlotVo> extends ActivityBaseModel<Vo> {
  /** `DrawType` */
  slotType = 1;
  rewards: readonly SlotPrize[] = [];
  suitIds = 0;
  /** What the play has brought besides. */
  drop: readonly Reward[] = [];

  /** The reels may still run. */
  override takeOver({ slotType, rewards, suitIds, drop }: this): void {
    assign<SlotModel>(this, { slotType, rewards, suitIds, drop });
  }

  keepResult(type: number, { reward: rewards = [], drop = [] }: SlotBody): void {
    this.slotType = type;
    this.rewards = rewards;
    this.suitIds = rewards[0]?.suit ?? 0;
    this.drop = drop;
  }
}
