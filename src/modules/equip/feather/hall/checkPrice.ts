import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { FeatherCost } from '../FeatherConfig.ts';

/** Whether the player can pay. If not, he is told so and shown where there is more. */
export function checkPrice({ costID, costNum }: FeatherCost): boolean {
  if (ItemUtils.isItemEnough(costID, costNum)) return true;
  say(1368, ItemConfig.getItemName(costID));
  App.ViewManager.open(ViewConst.GetResource, costID);
  return false;
}
