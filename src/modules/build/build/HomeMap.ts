import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import type { BuildVo } from './records/BuildVo.ts';

/** From the map's upper edge to a building whose screen is open. */
const headRoom = 280;

const map = () => App.ViewManager.getOpenView(ViewConst.HomeBase);

/** The city round the screens that leave it in view: it comes near the building, and goes back to where it was. */
export class HomeMap {
  /** How the player saw his city before the first of these screens; absent while none is open. */
  private scale: number | undefined;
  private building: BuildVo | undefined;

  showActions(building: BuildVo): void {
    map()?.onShowActionBtn(building);
  }
  closeActions(): void {
    map()?.closeActionLayer();
  }
  refreshActions(place: number): void {
    map()?.onRefreshActionBtn(place);
  }

  /** A screen has opened for the building. From one such screen to the next the first scale is kept. */
  approach(building: BuildVo): void {
    this.building = building;
    this.setBars(false);
    const city = map();
    if (!city) return;
    this.scale ??= city.homeGroup.scaleX;
    this.moveTo(building, headRoom);
    city.scaleBuild(false, this.scale, building);
  }

  leave(building = this.building, isAnimated = true): void {
    this.setBars(true);
    const city = map();
    if (!city || !building || this.scale === undefined) return;
    this.moveTo(building);
    city.scaleBuild(true, this.scale, building, isAnimated);
    this.scale = undefined;
  }

  /** However a screen was closed, by a jump for instance: the player stays where he is, and sees his city as before. */
  release(): void {
    const { building, scale } = this;
    if (!building || scale === undefined) return;
    this.scale = undefined;
    App.ViewManager.getOpenView(ViewConst.HomeUi)?.setVisible(true);
    map()?.scaleBuild(true, scale, building, false);
  }

  /** The map may pass its edges, so that the building always stands above its screen. */
  private moveTo(building: BuildVo, top?: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building, false, top);
  }

  private setBars(visible: boolean): void {
    for (const view of [ViewConst.HomeHead, ViewConst.HomeUi]) App.ViewManager.getOpenView(view)?.setVisible(visible);
  }
}
