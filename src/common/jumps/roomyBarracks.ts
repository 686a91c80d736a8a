import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { CampVo } from '#modules/build/camp/CampVo.ts';
import { sortedBy } from '../records/sortedBy.ts';

/** Which barracks come first: those that are idle, then those with a place in their line. */
const placeOf = (camp: CampVo): number => {
  if (!camp.getFreeTeams()?.length) return 2;
  return camp.getRecruitingQue() ? 1 : 0;
};

/** The barracks where more troops can be trained, if possible at once. Infantry's if all are full. */
export function roomyBarracks(): number {
  const buildings = modelOf(ControllerConst.Build);
  const roomy = ([BuildId.INFANTRY, BuildId.SOWAR, BuildId.ARCHER, BuildId.SCHEMER] as const)
    .flatMap((id) => buildings?.getBuildDataById(id) ?? [])
    .filter((camp) => camp.isCreated && !camp.getIsFull());
  return sortedBy(roomy, placeOf)[0]?.id ?? BuildId.INFANTRY;
}
