import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';

/** False if the player is out in the world: then it waits until the city opens. */
export function whenInCity(call: () => unknown): boolean {
  const isThere = App.ViewManager.isOpen(ViewConst.HomeBase);
  if (isThere) call();
  else App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.setOnceOpenHomeBaseViewCB, call);
  return isThere;
}

/** Leads the player home first if he is out in the world. */
export function inCity(call: () => unknown): void {
  if (!whenInCity(call)) App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.changeCityOrWorld, 0);
}

interface Way {
  /** The map does not pass its edges. */
  readonly clamps?: boolean;
  /** From the map's upper edge to the building. */
  readonly top?: number;
  readonly hasRing?: boolean;
}

/** Shows a building of the city, with the ring of its actions. */
export function showBuilding(building: BuildVo, { clamps, top, hasRing = true }: Way = {}): void {
  // The city lies below all pages. They close first: the screen of a building puts it back where it was.
  App.ViewManager.closeScenceUi();
  inCity(() => {
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building, clamps, top);
    if (hasRing) App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
  });
}
