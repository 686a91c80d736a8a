import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ViewId } from '#framework/view/Screens.ts';

/** Leads from a screen of gear to where the workshop takes that kind apart, if the player has a workshop. `noWorkshop`: text id. */
export function leaveForWorkshop(screen: ViewId, category: ProResolveCategroy, noWorkshop = 7246): void {
  if (!modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.SMELTERY)?.isCreated) {
    say(noWorkshop);
    return;
  }
  App.ViewManager.open(ViewConst.ProductionMainView, ViewConst.ProductResloveMainView, category);
  App.ViewManager.close(screen);
}
