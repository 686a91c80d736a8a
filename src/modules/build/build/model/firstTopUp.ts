import type { CostRequest } from '#common/alerts/costType.ts';
import { GameUtils } from '#common/game/GameUtils.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** Level of the palace at which the player hears of the first top-up; nothing once he has made it. */
export function topUpPalaceLevel(): number | undefined {
  const event = modelOf(ControllerConst.FirstCharge);
  return event?.getCanOpenLvBuView() ? (event.actData?.confs?.[1]?.award?.k ?? 0) : undefined;
}

export function offerFirstTopUp(palaceLevel: number): void {
  const request: CostRequest = {
    content: App.tr(20574, palaceLevel),
    btnStr: App.tr(1902),
    handler: () => GameUtils.openActView(ActivityIds.FIRST_CHARGE),
  };
  App.ViewManager.open(ViewConst.CommonAlert, request);
}
