import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { openHireSecondQueue } from '#modules/build/build/secondBuilder.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import type { OverViewRow } from '../guide/rows.ts';
import { freePlot, nextChapter } from './searches.ts';

function showBuilding(building: BuildVo | undefined): void {
  if (!building) return;
  App.ControllerManager.applyFunc(ControllerConst.Home, HomeConst.MOVE_TO_BUILD, building);
  App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.OPEN_ACTION_BUTTON, building);
}

function showChapter(kind: number): void {
  const chapter = nextChapter(kind);
  if (chapter) App.ViewManager.open(ViewConst.ChapterPost, chapter.id);
}

/** What rows do that have neither a step nor a link, by their ids. */
const builtIn: Readonly<Record<number, () => unknown>> = {
  10: () => showBuilding(freePlot(false)),
  11: () => showBuilding(freePlot(true)),
  20: () => showBuilding(modelOfCity().getOneCanUpgradeBuild()),
  21: openHireSecondQueue,
  51: () => showChapter(ChapterKind.NORMAL),
  52: () => showChapter(ChapterKind.ELITE),
  56: () => (modelOf(ControllerConst.Answer)?.open ? App.ViewManager.open(ViewConst.AvatarAnswerView) : say(7136)),
};

/** Leads to where the thing of a row is done. */
export function follow({ id, step, jump }: OverViewRow): void {
  if (step) App.NewGuideManager?.showNewGuideByGuideYouPlayId(step, true);
  else if (jump) ShowUtils.jump(jump.split(':'));
  else builtIn[id]?.();
}
