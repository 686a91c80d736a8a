import type { Point } from '#framework/kit/MathUtils.ts';
import { footprintKeys, WorldGrid } from '#modules/world/world/rules/WorldGrid.ts';
import { type Area, areasOf } from '#modules/world/world/tables/areas.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { pairs, type Tables } from '../../../core/Tables.ts';

/** Lowest and highest level. */
export type Levels = readonly [from: number, to: number];

const holds =
  ({ x, y }: Point) =>
  ({ x1, x2, y1, y2 }: Area) =>
    x1 <= x && x <= x2 && y1 <= y && y <= y2;

/** What the tables fix of the world: mountains, scenery, system cities, and how rich and dangerous each province is. */
export class Terrain {
  readonly grid: WorldGrid;
  /** Start tile and row of each system city. */
  readonly cities: readonly (Point & { readonly row: RowOf<'world_city'> })[];
  /** 1 under the key of each tile on which nothing can stand. */
  readonly #closed: Uint8Array;
  readonly #mountains: Area[] = [];
  readonly #provinces: { readonly areas: readonly Area[]; readonly row: RowOf<'world_block'> }[] = [];

  constructor(tables: Tables) {
    this.grid = new WorldGrid(tables.setting('world_init', 'wolrdXY'), tables.setting('world_init', 'blockRange'));
    this.#closed = new Uint8Array(1000 * (this.grid.side + 1));
    for (const row of tables.rows('world_block')) {
      const areas = areasOf(row.coordinate);
      if (Number(row.special) === 1) {
        this.#mountains.push(...areas);
        for (const area of areas) this.#close(area);
      } else this.#provinces.push({ areas, row });
    }
    for (const { coordinate, grid } of tables.rows('world_adornment')) {
      const beyond = Math.max(1, grid) - 1;
      for (const [x, y] of pairs(coordinate)) this.#close({ x1: x - beyond, x2: x, y1: y - beyond, y2: y });
    }
    this.cities = tables.rows('world_city').map((row) => {
      const [area] = areasOf(row.coordinate);
      this.#close(area);
      return { x: area.x2, y: area.y2, row };
    });
  }

  /** Whether an object of that size could have its start tile there. */
  isOpen({ x, y }: Point, size: number): boolean {
    const isInside = this.grid.isTile(x, y) && this.grid.isTile(x - size + 1, y - size + 1);
    return isInside && footprintKeys(x, y, size).every((key) => !this.#closed[key]);
  }

  /** Whether an alliance can hold that tile: no mountains lie there. */
  isLand({ x, y }: Point): boolean {
    return this.grid.isTile(x, y) && !this.#mountains.some(holds({ x, y }));
  }

  /** The levels of the resource sites or of the rebels round a tile. */
  levelsAt(tile: Point, of: 'sites' | 'rebels'): Levels {
    return pairs(this.#provinces.find(({ areas }) => areas.some(holds(tile)))?.row[of])[0] ?? [1, 4];
  }

  #close({ x1, x2, y1, y2 }: Area): void {
    for (let x = Math.max(1, x1); x <= x2; x++) this.#closed.fill(1, 1000 * x + Math.max(1, y1), 1000 * x + y2 + 1);
  }
}

/** By a row of the tables: tests make a server after another from the same ones. */
const known = new WeakMap<object, Terrain>();

export function terrainOf(tables: Tables): Terrain {
  const key = tables.row('world_init', 'blockRange') ?? tables;
  const terrain = known.get(key) ?? new Terrain(tables);
  known.set(key, terrain);
  return terrain;
}
