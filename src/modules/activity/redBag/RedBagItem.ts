import { channelFeatures } from '#common/game/channelFeatures.ts';
import { TopUpRow } from '#common/rewards/rows/TopUpRow.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { RedBagConst } from './RedBagConst.ts';
import type { RedBagGoal } from './RedBagVo.ts';

const { getPrice } = channelFeatures;

/** The envelope for an amount. */
export class RedBagItem extends TopUpRow<RedBagGoal> {
  protected override dataChanged(): void {
    const { tarRecharge, dropItems: award, awdState: awardState } = this.data;
    const { hasRecharge = 0, isOver } = modelOf(ControllerConst.RedBag)?.actData ?? {};
    const target = Number(tarRecharge);
    const way = { reached: hasRecharge, goal: target, write: getPrice };
    this.showGoal({ titleLb: App.tr(1700, getPrice(target)), way, award, awardState }, isOver);
  }

  protected claim(): void {
    App.ControllerManager.applyFunc(ControllerConst.RedBag, RedBagConst.REDPACKET_REWARD_REQ, this.data.tarRecharge);
  }
}
