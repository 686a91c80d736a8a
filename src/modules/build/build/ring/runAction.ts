import { askFirst } from '#common/alerts/askFirst.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { BuildType } from '#framework/ids/BuildType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { OpenedWith, ViewId } from '#framework/view/Screens.ts';
import { CityWallConst } from '#modules/city/wall/CityWallConst.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';
import { TnolyConst } from '#modules/home/research/TnolyConst.ts';
import { BuildActionType as Action } from '../BuildActionType.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildController, BuildMode } from '../BuildController.ts';
import { BuildState } from '../BuildState.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { SuburbVo } from '../records/SuburbVo.ts';
import { SpeedType } from '../SpeedType.ts';
import { getBuildShowDataByCell } from '../showData.ts';
import { type Deed, hurryProduct, hurryStudy, hurryTraps } from './hurry.ts';

const buildings = () => controllerOf(ControllerConst.Build) as BuildController;

/** For each argument of a view, how it follows from the building. */
type FromBuilding<Args extends unknown[]> = { [At in keyof Args]: (building: BuildVo) => Args[At] };

const open =
  <Id extends ViewId>(view: Id, closes: boolean, ...args: FromBuilding<OpenedWith<Id>>): Deed =>
  (building) => {
    App.ViewManager.open<ViewId>(view, ...(args as FromBuilding<unknown[]>).map((of) => of(building)));
    return closes;
  };
const itself = (building: BuildVo) => building;

const hurry =
  (kind: SpeedType): Deed =>
  (building) => {
    buildings().openSpeedUpView(building, kind);
    return true;
  };

/** An empty plot as if a building already stood there. */
function plotWith(plot: SuburbVo, building: number): SuburbVo {
  const row = BuildConfig.getBaseById(building);
  const record = new SuburbVo({ ...row, location: plot.location });
  record.showData = getBuildShowDataByCell(record);
  return record;
}

/** Builds one of the things that a plot may hold. */
const createOn =
  (type: BuildType): Deed =>
  (building) => {
    if (building instanceof SuburbVo && building.isLock) {
      Toast.showTipsDownToUp(building.getLockTips());
      return false;
    }
    const row = BuildConfig.getBaseByType(type);
    const isFree = building instanceof SuburbVo && building.getIsMulitType() && row;
    buildings().openBuildUpgradeView(isFree ? plotWith(building, row.id) : building, 'create');
    return true;
  };

const info: Deed = (building) => {
  const isRising = building instanceof SuburbVo && building.getIsMulitType() && building.state === BuildState.CREATING;
  const rising = isRising ? modelOfCity().getBuildUpdingTid(building.location) : undefined;
  buildings().openBuildDetailView(rising ? plotWith(building as SuburbVo, rising) : building);
  return true;
};

const remove: Deed = ({ location }) => {
  askFirst(TipsConfig.getHelpContent(59), () =>
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_UNBUILD_REQ, location),
  );
  return true;
};

const traps: Deed = () => {
  const ready = CityWallUtil.getCwvo()?.getTrapMakeQueVoCanGet();
  if (ready) App.ControllerManager.applyFunc(ControllerConst.CityWall, CityWallConst.BUILD_TRAP_GET_REQ, ready.uid);
  else App.ViewManager.open(ViewConst.TrapMainView);
  return true;
};

const screens: Readonly<Record<number, ViewId>> = {
  [BuildId.WAREHOUSE]: ViewConst.StorageView,
  [BuildId.SMELTERY]: ViewConst.ProductionMainView,
  [BuildId.PRISON]: ViewConst.PrisonMain,
  [BuildId.PALACE]: ViewConst.OfficialMain,
  [BuildId.HEROS]: ViewConst.RecruitHeroView,
  [BuildId.TACTICALCENTER]: ViewConst.WarHallView,
  [BuildId.FEATHER]: ViewConst.FeatherMain,
  [BuildId.DEVICES]: ViewConst.DevicesMainView,
};
const enter: Deed = ({ id }) => {
  const screen = screens[id];
  if (id === BuildId.TECHNOLOGY) App.ControllerManager.applyFunc(ControllerConst.Tnoly, TnolyConst.openTnolyMainView);
  else if (screen) App.ViewManager.open(screen);
  else Toast.showTipsDownToUp(App.tr('进入建筑界面'));
  return false;
};

const work =
  (mode: BuildMode): Deed =>
  (building) => {
    buildings().openBuildUpgradeView(building, mode);
    return true;
  };

const deeds: Readonly<Record<Action, Deed>> = {
  [Action.INFO]: info,
  [Action.CREATE]: work('create'),
  [Action.LVUP]: work('levelup'),
  [Action.LVUPSPEED]: hurry(SpeedType.BUILD_LEVELUP),
  [Action.ENTER]: enter,
  [Action.REFORM]: open(ViewConst.BuildReformView, true, itself),
  [Action.REMOVE]: remove,
  [Action.BuildDecorate]: open(ViewConst.BuildDecorateView, true),
  [Action.WOODCREATE]: createOn(BuildType.WOOD),
  [Action.ROCKCREATE]: createOn(BuildType.ROCK),
  [Action.IRONCREATE]: createOn(BuildType.IRON),
  [Action.FARMCREATE]: createOn(BuildType.FARM),
  [Action.TRAIN]: open(ViewConst.CampNew, true, ({ id }) => id),
  [Action.TRAINSPEED]: hurry(SpeedType.RECRUIT_SOLDIER),
  [Action.HOSPITAL]: open(ViewConst.HospitalView, false),
  [Action.HOSPITALSPEED]: hurry(SpeedType.HOSPITAL_SPEED),
  [Action.HEROREVIVAL]: open(ViewConst.HeroRevivalView, false),
  [Action.TNOLYSPEED]: hurryStudy,
  [Action.CITYDEFEND]: open(ViewConst.CityDefendView, true),
  [Action.CITYTRAP]: traps,
  [Action.CITYTRAPSPEED]: hurryTraps,
  [Action.PRODUCTSPEED]: hurryProduct,
};

/** Does what the player has chosen in the ring of a building. Some deeds leave the ring open. */
export function runAction(action: Action, building: BuildVo): void {
  if (deeds[action](building)) buildings().closeActionButton();
}
