import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { BaseUiView } from '#framework/view/BaseUiView.ts';
import { myLeagueId } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';

/** Opens the set-up of a rally. Who has no alliance is led to one instead, and the target's popup closes. */
export function callRally(target: ViewDotMsg, popup: BaseUiView): void {
  if (myLeagueId()) App.ViewManager.open(ViewConst.TeamAttack, target);
  else {
    App.ViewManager.open(ViewConst.LeagueJoin);
    App.ViewManager.closeView(popup);
  }
}
