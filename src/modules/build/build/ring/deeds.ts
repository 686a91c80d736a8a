import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import type { SpeedType } from '../SpeedType.ts';

/** Does what a button of the ring stands for. True: the ring closes. */
export type Deed<Building extends BuildVo = BuildVo> = (building: Building) => boolean;

/** For each argument of a view, how it follows from the building. */
type FromBuilding<Args extends unknown[]> = { [At in keyof Args]: (building: BuildVo) => Args[At] };

export const opens =
  <Id extends ViewId>(view: Id, closes: boolean, ...args: FromBuilding<OpenedWith<Id>>): Deed =>
  (building) => {
    App.ViewManager.open<ViewId>(view, ...(args as FromBuilding<unknown[]>).map((of) => of(building)));
    return closes;
  };

/** Offers what shortens the work of the building itself. */
export const hurries =
  (kind: SpeedType): Deed =>
  (building) => {
    controllerOf(ControllerConst.Build)?.openSpeedUpView(building, kind);
    return true;
  };
