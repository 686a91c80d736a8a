import { fingerTapped } from '#common/guide.ts';
import type { IconEntry } from '#common/items/icons/ItemIconRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ShipConst } from '#modules/city/ship/ShipConst.ts';
import { state, tradeShip } from './shipState.ts';

/** The player has tapped a docked ship: he sees its cargo, or its pirates. */
export function openShip(): void {
  const ship = state();
  if (!ship) return;
  if (ship.ty === tradeShip) {
    const list = (ship.dob ?? []).flatMap(({ k, v }: Reward): IconEntry[] =>
      k ? [{ item: { id: k, c: v }, c: v, showNum: true, showBg: true, tabType: PackItemTab.normal }] : [],
    );
    const handler = () => App.ControllerManager.applyFunc(ControllerConst.Ship, ShipConst.SHIP_GET_WARD_REQ);
    App.ViewManager.open(ViewConst.RewardDetailView, { title: App.tr(7304), list, handler, isShip: true });
  } else App.ViewManager.open(ViewConst.PirateView);
  fingerTapped('ship_build');
}
