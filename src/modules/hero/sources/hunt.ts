import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { WantedPiece } from '#modules/avatar/profile/exchange/ResExchangeView.ts';
import type { Need } from '../hero/rules/needs.ts';

/** Tells the campaign which material the player is after, for its sweep dialog. Without `need` it forgets it. */
export const noteHunted = (need?: Need): void => controllerOf(ControllerConst.Battle)?.saveSweepNeedItem(need);

export function showSources(item: number, exchange?: WantedPiece): void {
  App.ViewManager.open(ViewConst.GetItemGuideView, item, exchange);
}
