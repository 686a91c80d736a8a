import { toPairList } from '#common/cells/pairs.ts';
import type { Rows } from '#common/cells/tables.ts';
import type { Size } from '#engine/display/Part.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { dotKeyOf, footprintKeys, type WorldGrid } from '../rules/WorldGrid.ts';
import type { AdornmentRow } from './rows.ts';

/** A piece of scenery in its place. Every tile that it covers leads to the same record. */
export class DecorationInfo {
  constructor(
    /** Its row of `world_adornment`. */
    readonly id: number,
    /** Of its start tile. */
    readonly key: number,
    /** It is drawn while this part of the map is in view. */
    readonly rect: Rect,
    /** Its middle. */
    readonly x: number,
    readonly y: number,
  ) {}
}

/** By the keys of all tiles that they cover. */
export function decorationsOf(rows: Rows<AdornmentRow>, grid: WorldGrid, tile: Size): Map<number, DecorationInfo> {
  const byKey = new Map<number, DecorationInfo>();
  for (const { id, coordinate, grid: given } of Object.values(rows)) {
    const size = Math.max(1, given);
    const [width, height] = [tile.width * size, tile.height * size];
    for (const { k: row, v: col } of toPairList(coordinate, true)) {
      const { x, y } = grid.centreOf(row, col, size);
      const rect = { x: x - width / 2, y: y - height / 2, width, height };
      const decoration = new DecorationInfo(id, dotKeyOf(row, col), rect, x, y);
      for (const key of footprintKeys(row, col, size)) byKey.set(key, decoration);
    }
  }
  return byKey;
}
