import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ConsumeRebateVo } from './ConsumeRebateVo.ts';

/** The reward for an amount. */
export interface SpendingGoal {
  readonly consume: number;
  /** What must be spent, and how much of it was. */
  readonly consumeId: number;
  readonly c: number;
  readonly state: AwardState;
  readonly items: readonly Reward[];
}

export class ConsumeRebateModel extends ActivityBaseModel<ConsumeRebateVo> {
  constructor() {
    super(ActivityIds.CONSUM_REBATE, ConsumeRebateVo, ViewConst.ConsumeRebate);
  }

  getConfs(): SpendingGoal[] {
    const { actData: record } = this;
    if (!record) return [];
    return record.conf.map(({ k, v: items }) => {
      const consume = Number(k);
      return { consume, consumeId: record.cid, c: record.c, state: record.getAwardState(consume), items };
    });
  }

  /** Also when the event is over. */
  override getRedNum(): number {
    const rewards = this.getConfs().filter(({ state }) => state === AwardState.CAN_GET);
    return this.firstLoginRedNum + this.getDayLoginRed() + rewards.length;
  }
}
