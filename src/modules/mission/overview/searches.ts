/** What rows of the overview both test for and lead to. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';

/** The type of plots that have a row of their own. */
const specialPlot = 13;

/** The first plot that is open, and on which nothing stands. */
export const freePlot = (isSpecial: boolean) =>
  Object.values(modelOfCity().getAllSuburbBuilds()).find(
    ({ type, isLock, isCreated }) => (type === specialPlot) === isSpecial && !isLock && !isCreated,
  );

/** The first chapter of a `ChapterKind` that is open and not passed. */
export const nextChapter = (kind: number) =>
  Object.values(modelOf(ControllerConst.Battle)?.chapterVos ?? {}).find(
    ({ type, isLocked, isPassedAll }) => type === kind && !isLocked && !isPassedAll,
  );
