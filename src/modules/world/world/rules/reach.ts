import { dotRowOf } from '../mapObjects.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { WorldConfig } from '../WorldConfig.ts';

/** How wide and high the tiles are on the map at whose marches a watchtower shoots; 0 for one without a row. */
export function reachOf(tower: ViewDotMsg): { width: number; height: number } {
  const { cover = 0, grid = 0 } = dotRowOf(tower.t, tower.tid) ?? {};
  const tiles = 2 * cover + grid;
  return { width: tiles * WorldConfig.UNIT_WIDTH, height: tiles * WorldConfig.UNIT_HEIGHT };
}
