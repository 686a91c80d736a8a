/** The branches of the tutorial: what a step asks before it shows itself. */

import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GUIDE_SWICH_TYPE as Kind } from '#framework/ids/GuideConst.ts';
import { SceneConsts, type SceneId } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import { lord } from '#modules/avatar/profile/config/tables.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';

/** Level of the building, or of the highest plot if it is a kind of plots. Nothing if the city knows no such building. */
function levelOfBuilding(id: number | undefined): number | undefined {
  const levels = [modelOfCity().getBuildDataById(id ?? 0) ?? []].flat().map(({ level }) => level);
  return levels.length > 0 ? Math.max(...levels) : undefined;
}

export const isBelowLevel = ([building, level = 0]: readonly number[]): boolean =>
  (levelOfBuilding(building) ?? level) < level;

interface Switch {
  /** With the arguments of the step's switch. */
  readonly holds: (args: readonly number[]) => boolean;
  /** Which argument is the step that comes instead. Without one, somebody else moves the tutorial on. */
  readonly stepAt?: number;
  /** The step that comes instead is forced if this one is. */
  readonly passesForced?: true;
}

const isScene = (scene: SceneId) => () => App.SceneManager.getCurrScene() === scene;

function showNewPlots(cells: readonly number[]): true {
  const plot = modelOfCity().getSuburbByCell(cells.at(-1) ?? 0);
  App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, plot);
  App.ViewManager.getOpenView(ViewConst.HomeBase)?.showGuideSuburb(cells);
  return true;
}

function refuseLowBuilding([building = 0, level = 0]: readonly number[]): boolean {
  const isLow = (levelOfBuilding(building) ?? 0) < level;
  if (isLow) Toast.showTipsDownToUp(App.tr(1388, BuildConfig.getBaseById(building)?.name));
  return isLow;
}

/** The formation reads these itself, as it opens and when its places change. */
const byFormation = Object.fromEntries(
  [Kind.Back_Pos, Kind.Embattle_Full, Kind.Embattle_NotFull].map((kind) => [kind, { holds: () => false }]),
);

const switches: Record<number, Switch> = {
  [Kind.Build_Lv]: { holds: isBelowLevel, stepAt: 2, passesForced: true },
  [Kind.No_Ten]: {
    holds: () => (modelOf(ControllerConst.Hero)?.recruitVo?.triesLeft ?? 1) <= 0,
    stepAt: 0,
  },
  [Kind.Unlock_Build]: { holds: showNewPlots },
  [Kind.In_World]: { holds: isScene(SceneConsts.WORLD), stepAt: 0 },
  [Kind.Build_Lv_Enough]: {
    holds: ([building, level = Number.POSITIVE_INFINITY]) => (levelOfBuilding(building) ?? -1) >= level,
    stepAt: 2,
    passesForced: true,
  },
  [Kind.LeagueArena_Defence]: { holds: () => true },
  [Kind.Home_Build_Lv]: { holds: refuseLowBuilding },
  [Kind.IS_FINISH_MISSIOMRENAME]: { holds: () => !!lord()?.rm, stepAt: 0 },
  [Kind.Task_Begun_Before]: { holds: () => !App.NewGuideManager?.isTaskNew, stepAt: 0 },
  [Kind.IS_IN_HOMEBASE]: { holds: isScene(SceneConsts.HOME), stepAt: 0 },
  ...byFormation,
};

/** A module brings the branches that only it can decide. */
export const addSwitches = (own: Readonly<Record<number, Switch>>): void => void assign(switches, own);

/** A kind that nobody has brought never holds. */
export const switchOf = (kind: number): Switch | undefined =>
  switches[kind] ?? reportMissing(`switch ${kind} of the tutorial`);
