/*
 * Shows the wheel and the turns that the lord has, and offers to spin. The two exported helpers
 * are shared with the popup of prizes, so both read the same model and spin in the same way.
 */
import { channelFeatures } from '#common/game/channelFeatures.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { EarnedWheelView } from '../wheels/EarnedWheelView.ts';
import { RechargeRotateConst } from './RechargeRotateConst.ts';

const wheel = () => modelOf(ControllerConst.RechargeRotate);
/**
 * 0 as long as the event has no data.
 */
export const turnsLeft = () => wheel()?.actData?.c ?? 0;
/**
 * The last argument asks for the wheel to turn before the prizes show.
 */
export const spin = (times: number) =>
  App.ControllerManager.applyFunc(ControllerConst.RechargeRotate, RechargeRotateConst.RECHARGE_ROTATE_REQ, times, true);

/** The page of the wheel whose turns come from topping up. */
export class RechargeRotateView extends EarnedWheelView<Reward> {
  protected override _resGroup = 'release_10033';
  protected readonly labels = [1861, 1862] as const;
  protected readonly spin = spin;

  protected get turns() {
    return turnsLeft();
  }

  /**
   * Finds the slot by thing and amount. A prize that is not on the wheel gives slot 0, as does a
   * missing model.
   */
  protected slotOf(prize: Reward): number {
    return wheel()?.getRewardIdx(prize) ?? 0;
  }

  /**
   * Leaves the page as it is until the event has data.
   */
  protected refresh(): void {
    const event = wheel()?.actData;
    if (!event) return;
    this.showWheel(event, event.show, undefined, false);
    this.showTurns(event, App.tr(1863, channelFeatures.getPrice(event.rotateRecharge), event.c));
  }
}
