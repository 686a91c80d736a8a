import { getMore } from '#common/items/getMore.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import type { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { HomeUtils } from '#modules/home/home/HomeUtils.ts';
import { ScienceConfig } from '#modules/home/research/ScienceConfig.ts';
import { TnolyConst } from '#modules/home/research/TnolyConst.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildController } from '../BuildController.ts';
import { BuildState } from '../BuildState.ts';
import { ConditionKind } from '../ConditionKind.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import type { Condition } from '../records/Condition.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { SpeedType } from '../SpeedType.ts';
import { runningScience, timeLeft } from './conditionRows.ts';

const buildings = () => controllerOf(ControllerConst.Build) as BuildController;
/** Room above a building to which the city scrolls. */
const headRoom = 220;

/** Leads the player to what fulfils a condition. */
export function follow(condition: Condition): unknown {
  switch (condition.kind) {
    case ConditionKind.BUILDWORKING:
      return hurry(condition.buildData);
    case ConditionKind.BUILDHIRE:
      return HomeUtils.openHireSecondQueue();
    case ConditionKind.BUILDLV:
      return goToBuilding(condition.buildId);
    case ConditionKind.ROLELV:
      return App.ViewManager.open(ViewConst.GetItemGuideView, ResourceConst.EXP);
    case ConditionKind.RESCOST:
      return getMore(condition.id);
    case ConditionKind.FRONTTNOLY:
      return App.ViewManager.open(ViewConst.TnolyResearchView, ScienceConfig.getScienceById(condition.frontId));
    case ConditionKind.RESEARCHING:
      return endStudy(timeLeft(condition));
  }
}

function hurry(building: BuildVo): void {
  if (building.getHasFreeSpeedUpBubble())
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_ACCELERATE_REQ, building.queueId ?? 0, 1);
  else buildings().openSpeedUpView(building, SpeedType.BUILD_LEVELUP);
}

function endStudy(left: number): void {
  const science = runningScience();
  if (left > 0 && science) buildings().openSpeedUpView(science, SpeedType.SCIENCE_SPEED);
  else if (left <= 0) {
    const { ns = 0 } = modelOf(ControllerConst.Tnoly) ?? {};
    App.ControllerManager.applyFunc(ControllerConst.Tnoly, TnolyConst.SCIENCE_OPERATE_REQ, 2, ns);
  }
}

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

function goToBuilding(id: number): void {
  const building = reachable(id);
  if (!building) return;
  if (building.isLock) {
    Toast.showTipsDownToUp(building.getLockTips());
    return;
  }
  for (const view of [ViewConst.TnolyResearchView, ViewConst.TnolyMainView, ViewConst.TnolyTreeView])
    App.ViewManager.close(view);
  App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building, false, headRoom);
  if (building.state !== BuildState.FREE) {
    buildings().closeBuildUpgradeView(building);
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
    return;
  }
  // Not by the controller: the city needs not glide away and back.
  App.ViewManager.close(ViewConst.BuildUpgrade);
  buildings().openBuildUpgradeView(building, building.isCreated ? 'levelup' : 'create');
}
