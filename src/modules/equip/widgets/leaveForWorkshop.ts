/** Leads from a screen of gear to where the workshop takes that kind apart, if the player has a workshop. */
export function leaveForWorkshop(screen: ViewId, category: ProResolveCategroy): void {
  if (!modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.SMELTERY)?.isCreated) {
    say(7246);
    return;
  }
  App.ViewManager.open(ViewConst.ProductionMainView, ViewConst.ProductResloveMainView, category);
  App.ViewManager.close(screen);
}
