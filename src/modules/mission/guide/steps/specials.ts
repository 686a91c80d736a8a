/** What steps do besides pointing and talking. */

import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GetHeroType } from '#framework/ids/GetHeroType.ts';
import { GuideSpecialstep as Kind } from '#framework/ids/GuideConst.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { placeOfFinger } from '../fingers/buildings.ts';
import { isBelowLevel } from './switches.ts';

/** As the step is shown. True: it shows nothing else, and whoever it waits for moves the tutorial on. */
export function actOnShow([kind, hero]: readonly number[]): boolean {
  const views = App.ViewManager;
  switch (kind) {
    case Kind.Recruit_Show_View:
      if (hero) views.open(ViewConst.RecruitShowHeroView, hero, GetHeroType.Recruit);
      return false;
    case Kind.Drag_Hero:
      views.getOpenView(ViewConst.Embattle)?.updateDragGuide();
      return true;
    case Kind.Show_GuideChapter_Action:
      views.getOpenView(ViewConst.GuideChapter)?.playActionBeforeGuide();
      return false;
    case Kind.Show_MissionRenameView:
      // A step is shown again after every popup, and opening anew would replace what the player has typed.
      if (!views.isOpen(ViewConst.MissionRenameView)) views.open(ViewConst.MissionRenameView);
      return true;
    case Kind.Show_world_other_dot:
      views.getOpenView(ViewConst.WorldBase)?.getWorldLayer()?.showOtherDotByGuide();
      return false;
    default:
      return kind === Kind.Show_world_first_enter;
  }
}

/** After the step's control was tapped. Gives the step that comes in the place of the next one, if any. */
export function actOnTap([kind, ...args]: readonly number[]): number | undefined {
  switch (kind) {
    case Kind.Task_Delay: {
      const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
      if (task?.isFinished) SequeneceUtils.showDlgTaskPrize(task);
      return undefined;
    }
    case Kind.Have_Ten:
      return modelOf(ControllerConst.Hero)?.recruitVo?.tenItems?.length ? args[0] : undefined;
    case Kind.Build_Lv:
      return isBelowLevel(args) ? args[2] : undefined;
    case Kind.Have_Equip: {
      const hero = modelOf(ControllerConst.Hero)?.getWearGuideHero();
      return hero && modelOf(ControllerConst.Equip)?.getEquipsCountByHeroId(hero.id) ? args[0] : undefined;
    }
    default:
      return undefined;
  }
}

/** Follows a step's `interface`. */
export function jumpToScreen([kind, first = 0, second = 0]: readonly number[]): void {
  if (kind === 3) {
    App.ViewManager.getOpenView(ViewConst.BuildUpgrade)?.onClickClose();
    App.ViewManager.closeScenceUi();
  }
  if (kind === 1 || kind === 3) ShowUtils.jumpToDlg(first);
  else if (kind === 2) App.ViewManager.open(ViewConst.ChapterPost, first);
  else if (kind === 4) ShowUtils.jumpToDlg(second, first);
}

/** Shows the step again with the next frame: the scene's other views open after its map. */
function showStepAgain(): void {
  const guide = App.NewGuideManager;
  if (guide) App.TimerManager.doFrame(1, 1, guide.showNewGuideAgain, guide);
}

/** The building at which a finger points. Nothing for other fingers, or if it is missing. */
export function buildingOf(finger: number | undefined): BuildVo | undefined {
  const place = placeOfFinger(finger);
  const city = modelOfCity();
  return place && city.getSomeBuildByCell((place.cell === 'quarry' ? city.getTopLvRockBuildCell() : place.cell) ?? 0);
}

/**
 * Brings the city to the building at which a finger points. False if that is missing or locked, which `forced` tells the player,
 * or if he stays out in the world.
 */
export function showBuildingOf(finger: number | undefined, forced: boolean, leadsHome: boolean): boolean {
  const place = placeOfFinger(finger);
  if (!place) return true;
  const building = buildingOf(finger);
  if (!building || building.isLock) {
    if (building && forced) Toast.showTipsDownToUp(building.getLockTips());
    return false;
  }
  // From the world the move only leads home: the step comes again as soon as the city stands.
  if (!App.ViewManager.isOpen(ViewConst.HomeBase))
    App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.setOnceOpenHomeBaseViewCB, showStepAgain);
  if (!leadsHome && App.SceneManager.getCurrScene() === SceneConsts.WORLD) return false;
  App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building);
  // Else the ring of another building might lie over this one.
  if (!place.opensRing) App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.CLOSE_ACTION_BUTTON);
  else App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
  return true;
}
