import { askFirst } from '#common/alerts/askFirst.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BuildType } from '#framework/ids/BuildType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import { BuildActionType as Action } from '../BuildActionType.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildConst } from '../BuildConst.ts';
import type { BuildController, BuildMode } from '../BuildController.ts';
import { BuildState } from '../BuildState.ts';
import { featureOf } from '../features.ts';
import type { BuildVo } from '../records/BuildVo.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { SuburbVo } from '../records/SuburbVo.ts';
import { SpeedType } from '../SpeedType.ts';
import { getBuildShowDataByCell } from '../showData.ts';
import { type Deed, hurries, opens } from './deeds.ts';

const buildings = () => controllerOf(ControllerConst.Build) as BuildController;

/** An empty plot as if a building already stood there. */
function plotWith(plot: SuburbVo, building: number): SuburbVo {
  // The plot's location comes after the row's fields and so wins over them. The record is new and
  // isn't handed to the model, so the real plot stays empty if the player turns back.
  const row = BuildConfig.getBaseById(building);
  const record = new SuburbVo({ ...row, location: plot.location });
  // The picture data is looked up from the new record, not taken over from the plot.
  record.showData = getBuildShowDataByCell(record);
  return record;
}

/** Builds one of the things that a plot may hold. */
const createOn =
  (type: BuildType): Deed =>
  (building) => {
    // A locked plot says why, and the ring stays open so that the tip doesn't end the choice.
    if (building instanceof SuburbVo && building.isLock) {
      Toast.showTipsDownToUp(building.getLockTips());
      return false;
    }
    const row = BuildConfig.getBaseByType(type);
    // Holds the row when the plot may take several kinds, else something falsy, and then the
    // building goes to the window as it is.
    const isFree = building instanceof SuburbVo && building.getIsMulitType() && row;
    buildings().openBuildUpgradeView(isFree ? plotWith(building, row.id) : building, 'create');
    return true;
  };

const info: Deed = (building) => {
  // While something rises on such a plot, its record doesn't tell which building it is; the work
  // queue does. If the queue has no entry, the plot itself is shown.
  const isRising = building instanceof SuburbVo && building.getIsMulitType() && building.state === BuildState.CREATING;
  const rising = isRising ? modelOfCity().getBuildUpdingTid(building.location) : undefined;
  buildings().openBuildDetailView(rising ? plotWith(building as SuburbVo, rising) : building);
  return true;
};

const remove: Deed = ({ location }) => {
  // The request waits for the player's consent, but the ring closes as soon as the question is
  // asked.
  askFirst(TipsConfig.getHelpContent(59), () =>
    App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_UNBUILD_REQ, location),
  );
  return true;
};

const enter: Deed = (building) => {
  const feature = featureOf(building);
  if (feature?.enter) feature.enter();
  else Toast.showTipsDownToUp(App.tr('进入建筑界面'));
  // The ring is left open whether or not the feature has a screen to enter.
  return false;
};

/**
 * The mode is fixed when the table below is made, the building comes with the tap.
 */
const work =
  (mode: BuildMode): Deed =>
  (building) => {
    buildings().openBuildUpgradeView(building, mode);
    return true;
  };

/** What all buildings have in common. */
const deeds: { readonly [action in Action]?: Deed } = {
  [Action.INFO]: info,
  [Action.CREATE]: work('create'),
  [Action.LVUP]: work('levelup'),
  [Action.LVUPSPEED]: hurries(SpeedType.BUILD_LEVELUP),
  [Action.ENTER]: enter,
  [Action.REFORM]: opens(ViewConst.BuildReformView, true, (building) => building),
  [Action.REMOVE]: remove,
  [Action.BuildDecorate]: opens(ViewConst.BuildDecorateView, true),
  [Action.WOODCREATE]: createOn(BuildType.WOOD),
  [Action.ROCKCREATE]: createOn(BuildType.ROCK),
  [Action.IRONCREATE]: createOn(BuildType.IRON),
  [Action.FARMCREATE]: createOn(BuildType.FARM),
};

/**
 * The shared table is asked first, so a feature can add actions but not replace a shared one. An
 * action that neither knows is reported with the building's id.
 */
export const deedOf = (action: Action, building: BuildVo): Deed | undefined =>
  deeds[action] ?? featureOf(building)?.deeds?.[action] ?? reportMissing(`action ${action} of building ${building.id}`);

/** Does what the player has chosen in the ring of a building. Some deeds leave the ring open. */
export function runAction(action: Action, building: BuildVo): void {
  // The deed runs before the ring closes. No deed found counts as false, so the ring stays.
  if (deedOf(action, building)?.(building)) buildings().closeActionButton();
}
