import type { CostRequest } from '#common/alerts/costType.ts';
import { GameUtils } from '#common/game/GameUtils.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';

/** The event that rewards the first purchase with real money. */
interface FirstCharge {
  readonly isExist?: boolean;
  readonly actData?: { readonly confs?: Readonly<Record<number, { readonly award?: { readonly k: number } }>> };
}

/** Level of the palace at which the player hears of that event; nothing while there is none. */
export function topUpPalaceLevel(): number | undefined {
  const event = ActivityUtil.getActivityModelById(ActivityIds.FIRST_CHARGE) as FirstCharge | undefined;
  return event?.isExist ? (event.actData?.confs?.[1]?.award?.k ?? 0) : undefined;
}

export function offerFirstTopUp(palaceLevel: number): void {
  const request: CostRequest = {
    content: App.tr(20574, palaceLevel),
    btnStr: App.tr(1902),
    handler: () => GameUtils.openActView(ActivityIds.FIRST_CHARGE),
  };
  App.ViewManager.open(ViewConst.CommonAlert, request);
}
