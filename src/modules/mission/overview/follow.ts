import { showBuilding } from '#common/jumps/inCity.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { openHireSecondQueue } from '#modules/build/build/secondBuilder.ts';
import type { OverViewRow } from '../guide/rows.ts';
import { freePlot, nextChapter } from './searches.ts';

const show = (building: BuildVo | undefined, hasRing = true) => building && showBuilding(building, { hasRing });

function showChapter(kind: number): void {
  const chapter = nextChapter(kind);
  if (chapter) App.ViewManager.open(ViewConst.ChapterPost, chapter.id);
}

/** What rows do that have neither a step nor a link, by their ids. */
const builtIn: Readonly<Record<number, () => unknown>> = {
  10: () => show(freePlot(false)),
  11: () => show(freePlot(true)),
  // Their sign stands over the roof; the ring would hide it, and a tap on the building fetches them.
  12: () => show(modelOfCity().getBuildDataById(BuildId.HOSPITAL), false),
  20: () => show(modelOfCity().getOneCanUpgradeBuild()),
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
