import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** The barracks where more troops can be trained, if possible at once. Infantry's if all are full. */
export function roomyBarracks(): number {
  const buildings = modelOf(ControllerConst.Build);
  const roomy = ([BuildId.INFANTRY, BuildId.SOWAR, BuildId.ARCHER, BuildId.SCHEMER] as const)
    .flatMap((id) => buildings?.getBuildDataById(id) ?? [])
    .filter((camp) => camp.isCreated && !camp.getIsFull());
  return (roomy.find((camp) => camp.getFreeTeams()?.length) ?? roomy[0])?.id ?? BuildId.INFANTRY;
}
