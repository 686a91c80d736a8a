import type { Rows } from '#common/cells/tables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { askWorld } from '#modules/world/world/askWorld.ts';
import type { FoeRow } from '#modules/world/world/tables/rows.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';

/** Leads to the rebels of an event that are nearest to the city, of the highest level that the lord may attack. */
export function seekPrey(category: SearchCategory, troops: Rows<FoeRow>): void {
  const world = modelOf(ControllerConst.World);
  const next = (world?.getKilledRebelLv() ?? 0) + 1;
  const levels = Object.values(troops).map(({ level }) => level);
  const level = Math.max(Math.min(...levels), ...levels.filter((each) => each <= next));
  askWorld(WorldConst.WORLD_FINDPOINTS_REQ, level, category, 1, world);
}
