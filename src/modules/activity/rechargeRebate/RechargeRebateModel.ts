import { claimState } from '#common/rewards/rows/claimState.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { RechargeRebateBody } from './messages.ts';
import { RechargeRebateVo } from './RechargeRebateVo.ts';

/** The gift for one top-up of an amount. */
export interface RebateGoal {
  readonly targe: number;
  readonly sum: number;
  readonly items: readonly Reward[];
  /** How many top-ups of that amount there were. */
  readonly c: number;
  readonly state: AwardState;
}

export class RechargeRebateModel extends ActivityBaseModel<RechargeRebateVo> {
  /** In the order of the server. */
  goals: readonly RebateGoal[] = [];

  constructor() {
    super(ActivityIds.RECHARGE_REBATE, RechargeRebateVo, ViewConst.RechargeRebate);
  }

  override updateActivityByServer(body: RechargeRebateBody | undefined): void {
    super.updateActivityByServer(body);
    const { conf = [], c: topUps = [], aw = [] } = this.actData ?? {};
    this.goals = conf.map(({ k: targe, v: { k: sum, v: items } }) => {
      const c = topUps.filter((amount) => amount === Number(sum)).length;
      return { targe, sum, items, c, state: claimState(c > 0 && aw.includes(Number(targe)), c > 0) };
    });
    this.updateRed();
  }

  /** One for each gift, also when the event is over. */
  override getRedNum(): number {
    const gifts = this.goals?.filter(({ state }) => state === AwardState.CAN_GET) ?? [];
    return this.firstLoginRedNum + this.getDayLoginRed() + gifts.length;
  }
}
