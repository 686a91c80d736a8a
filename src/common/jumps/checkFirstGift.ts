import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/**
 * Leads a player who needs gold to where he can buy some: to the offer for a first purchase while that is his, and only
 * then after `offered`, else to the recharge screen.
 */
export function checkFirstGift(offered?: () => unknown): void {
  const offer = modelOf(ControllerConst.FirstGiftAct);
  if (offer?.isRunning && offer.actData?.buy === 0) {
    offered?.();
    App.ViewManager.open(ViewConst.FirstGiftAct);
  } else App.ViewManager.open(ViewConst.Recharge);
}
