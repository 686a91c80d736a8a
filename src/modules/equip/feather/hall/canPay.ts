/** If not, it tells the player so and shows where there is more. */
export function canPay({ costID, costNum }: FeatherCost): boolean {
  if (ItemUtils.isItemEnough(costID, costNum)) return true;
  say(1368, ItemConfig.getItemName(costID));
  App.ViewManager.open(ViewConst.GetResource, costID);
  return false;
}
