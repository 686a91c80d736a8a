import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

const { COIN, SILVER, FOOD } = ResourceConst;

/** Leads the player to where there is more of an item or a resource. */
export function getMore(id: number): void {
  if (id === COIN) App.ViewManager.open(ViewConst.CurrencyConversion);
  else App.ViewManager.open(id >= SILVER && id <= FOOD ? ViewConst.GetResource : ViewConst.GetItemGuideView, id);
}
