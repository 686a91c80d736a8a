import { askPrice } from '#common/alerts/askPrice.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArmyExploreActConst, Expedition } from './ArmyExploreActConst.ts';

/** Sends out scouts: at once if that is free, else when the lord agrees to the price. */
export function explore(isTen: boolean): void {
  const event = modelOf(ControllerConst.ArmyExploreAct)?.actData;
  if (!event) return;
  const send = (type: number) => () =>
    App.ControllerManager.applyFunc(ControllerConst.ArmyExploreAct, ArmyExploreActConst.EXPLOREACT_LOTTER_REQ, type);
  const price = isTen ? event.tenCost : event.singleCost;
  if (!isTen && event.getFreeTime() > 0) send(Expedition.free)();
  else if (getItemCount(price.k) >= price.v) askPrice(price, 12138, send(isTen ? Expedition.ten : Expedition.one));
  else if (price.k === ItemIds.COIN) App.ViewManager.open(ViewConst.CurrencyConversion);
  else say(1368, ItemConfig.getItemName(price.k));
}
