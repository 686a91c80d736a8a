import { channelFeatures } from '#common/game/channelFeatures.ts';
import { TopUpRow } from '#common/rewards/rows/TopUpRow.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { TotalRechargeConst } from './TotalRechargeConst.ts';
import type { TotalRechargeConfVo } from './TotalRechargeVo.ts';

const written = (price: number) => formatCount(channelFeatures.getPrice(price));

/** The reward for an amount. */
export class TotalRechargeItem extends TopUpRow<TotalRechargeConfVo> {
  protected override dataChanged(): void {
    const { target, awards: award, awdState: awardState } = this.data;
    const { finish = 0, isOver } = modelOf(ControllerConst.TotalRecharge)?.actData ?? {};
    const way = { reached: finish, goal: target, write: written };
    this.showGoal({ titleLb: App.tr(1760, written(target)), way, award, awardState }, isOver);
  }

  protected claim(): void {
    const { target } = this.data;
    App.ControllerManager.applyFunc(
      ControllerConst.TotalRecharge,
      TotalRechargeConst.ADDRECHARGE_GETREWARD_REQ,
      target,
    );
  }
}
