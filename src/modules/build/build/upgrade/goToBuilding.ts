import { inCity } from '#common/jumps/inCity.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import type { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { BuildConst } from '../BuildConst.ts';
import { BuildState } from '../BuildState.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { modelOfCity } from '../records/modelOfCity.ts';

/** Room above a building to which the city scrolls. */
const headRoom = 220;

/** The highest plot with the building, or the building itself; a toast tells why there is none to go to. */
function reachable(id: number): BuildVo | undefined {
  const model = modelOfCity();
  if (model.isSuburbBuild(id)) {
    const [highest] = model.getBuildDataById(id as typeof BuildId.WOOD);
    if (!highest) say(1321);
    return highest;
  }
  return model.getBuildDataById(id);
}

/** Leads the player from what asks for a building to that building. */
export function goToBuilding(id: number): void {
  const building = reachable(id);
  if (!building) return;
  if (building.isLock) {
    Toast.showTipsDownToUp(building.getLockTips());
    return;
  }
  App.ViewManager.closeScenceUi(App.ViewManager.getOpenView(ViewConst.BuildUpgrade));
  if (App.ViewManager.isOpen(ViewConst.HomeBase)) show(building);
  // The bars that the upgrade's screen hides come after the map.
  else inCity(() => App.TimerManager.doFrame(1, 1, () => show(building), building));
}

function show(building: BuildVo): void {
  App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building, false, headRoom);
  const buildings = controllerOf(ControllerConst.Build);
  if (building.state !== BuildState.FREE) {
    buildings?.closeBuildUpgradeView(building);
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
    return;
  }
  // Not closed by the controller: the city needs not glide away and back.
  App.ViewManager.close(ViewConst.BuildUpgrade);
  buildings?.openBuildUpgradeView(building, building.isCreated ? 'levelup' : 'create');
}
