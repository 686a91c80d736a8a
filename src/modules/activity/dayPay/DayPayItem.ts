import { channelFeatures } from '#common/game/channelFeatures.ts';
import { TopUpRow } from '#common/rewards/rows/TopUpRow.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DayPayConst } from './DayPayConst.ts';
import type { DayPayGoal } from './DayPayVo.ts';

const { getPrice } = channelFeatures;
/** This amount stands for any. */
const anyAmount = 1;

/** The reward for an amount. */
export class DayPayItem extends TopUpRow<DayPayGoal> {
  protected override dataChanged(): void {
    const { target, items: award, awdState: awardState } = this.data;
    const { recharge = 0, isOver } = modelOf(ControllerConst.DayPay)?.actData ?? {};
    const goal = getPrice(target);
    const titleLb = target === anyAmount ? App.tr(1480) : App.tr(1481, goal);
    const way = target === anyAmount ? undefined : { reached: recharge, goal: target, write: getPrice };
    this.showGoal({ titleLb, way, award, awardState }, isOver);
  }

  protected claim(): void {
    App.ControllerManager.applyFunc(ControllerConst.DayPay, DayPayConst.DAYPAY_REQ, this.data.target);
  }
}
