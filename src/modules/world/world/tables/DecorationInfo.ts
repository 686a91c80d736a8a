import { toPairList } from '#common/cells/pairs.ts';
import type { Rows } from '#common/cells/tables.ts';
import type { Size } from '#engine/display/Part.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { dotKeyOf, tileOfKey, type WorldGrid } from '../rules/WorldGrid.ts';
import type { AdornmentRow } from './rows.ts';

/** A piece of scenery in its place. Every tile that it covers leads to the same record. */
export class DecorationInfo {
  constructor(
    /** Its row of `world_adornment`. */
    readonly id: number,
    /** Key of its start tile. */
    readonly key: number,
    /** The decoration is drawn while this part of the map is in view. */
    readonly rect: Rect,
    /** Its middle. */
    readonly x: number,
    readonly y: number,
  ) {}
}

/** There are twenty thousand: only those that somebody asks for get their records. */
export class Decorations {
  /** Ids of their rows by the keys of their start tiles; 0 where none begins. */
  private readonly starts: Uint16Array;
  private readonly records = new Map<number, DecorationInfo>();
  private readonly largest: number;

  constructor(
    private readonly rows: Rows<AdornmentRow>,
    private readonly grid: WorldGrid,
    private readonly tile: Size,
  ) {
    this.largest = Math.max(1, ...Object.values(rows).map((row) => row.grid));
    this.starts = new Uint16Array(dotKeyOf(grid.side, grid.side) + 1);
    for (const { id, coordinate } of Object.values(rows))
      for (const { k: row, v: col } of toPairList(coordinate, true)) this.starts[dotKeyOf(row, col)] = id;
  }

  /** The one that covers a tile. It lies on its start tile and on those before it. */
  at(key: number): DecorationInfo | undefined {
    for (let x = 0; x < this.largest; x++)
      for (let y = 0; y < this.largest; y++) {
        const start = key + dotKeyOf(x, y);
        const id = this.starts[start];
        if (id && this.sizeOf(id) > Math.max(x, y)) return this.recordOf(start, id);
      }
    return undefined;
  }

  private sizeOf = (id: number): number => Math.max(1, this.rows[id]?.grid ?? 1);

  private recordOf(start: number, id: number): DecorationInfo {
    const known = this.records.get(start);
    if (known) return known;
    const size = this.sizeOf(id);
    const [width, height] = [this.tile.width * size, this.tile.height * size];
    const { x, y } = this.grid.centreOf(...tileOfKey(start), size);
    const record = new DecorationInfo(id, start, { x: x - width / 2, y: y - height / 2, width, height }, x, y);
    this.records.set(start, record);
    return record;
  }
}
