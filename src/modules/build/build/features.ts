import type { BuildId } from '#framework/ids/BuildId.ts';
import type { BuildActionType } from './BuildActionType.ts';
import type { BuildVo } from './records/BuildVo.ts';
import type { Deed } from './ring/deeds.ts';
import type { Work } from './signs/countdowns.ts';
import type { BaseRow } from './tables/rows.ts';

/** What a module makes of its buildings. */
export interface BuildingFeature<Building extends BuildVo> {
  /** Its class of record, if there is more to remember than a `BuildVo` does. */
  readonly record?: new (
    row: BaseRow,
  ) => Building;
  /** What the building works on besides its own growth: the countdown over its roof. */
  readonly work?: Work<Building>;
  /** What the buttons of its ring do. True: the ring closes. */
  readonly deeds?: { readonly [Action in BuildActionType]?: Deed<Building> };
}

const features = new Map<number, BuildingFeature<BuildVo>>();

/** A module brings what it makes of its buildings: `addBuilding([BuildId.HOSPITAL], { record: HospitalVo, … })`. */
export function addBuilding<Building extends BuildVo>(
  buildings: readonly BuildId[],
  feature: BuildingFeature<Building>,
): void {
  // The city asks it only about buildings with its own record.
  for (const id of buildings) features.set(id, feature as unknown as BuildingFeature<BuildVo>);
}

export const featureOf = (building: number): BuildingFeature<BuildVo> | undefined => features.get(building);
