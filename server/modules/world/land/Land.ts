import { sortedBy } from '#common/records/sortedBy.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { LandRecord } from '#modules/world/world/records/wire.ts';
import { dotKeyOf, footprintKeys } from '#modules/world/world/rules/WorldGrid.ts';
import type { Lord } from '../../../core/Lord.ts';
import { districtSide } from './district.ts';
import { distance, ofAlliance, type Place } from './Place.ts';
import { alliances, Settler } from './Settler.ts';
import { type Terrain, terrainOf } from './terrain.ts';

const cornerOf = (index: number) => Math.floor((index - 1) / districtSide) * districtSide + 1;

const isWithin = (tile: Point, middle: Point, reach: number) =>
  Math.abs(tile.x - middle.x) <= reach && Math.abs(tile.y - middle.y) <= reach;

/** How many tiles further off something may stand where it has room round it. */
const detour = 4;

/** What stands on the map. A district is filled when somebody first looks at it. It tells the client nothing. */
export class Land {
  readonly terrain: Terrain;
  /** All that has been seen so far. */
  readonly places = new Set<Place>();
  /** The cities for which alliances go to war. */
  readonly systemCities: readonly Place[];
  /** The tiles of the alliances, by their keys. */
  readonly territory = new Map<number, LandRecord>();
  readonly #byTile = new Map<number, Place>();
  readonly #settled = new Set<number>();

  constructor(
    private readonly lord: Lord,
    readonly firstHome: Point,
  ) {
    this.terrain = terrainOf(lord.tables);
    this.systemCities = this.terrain.cities.map(({ x, y, row }, at) => {
      const holder = at % 3 === 1 ? alliances[at % alliances.length] : undefined;
      const strength = { d: row.durable, nps: holder ? 0 : row.armynum, fc: holder ? 0 : 1 };
      const dot = { t: ViewDotType.systemCity, x, y, s: row.id, ...strength, ...ofAlliance(holder) };
      return { dot, size: row.grid };
    });
    this.add(...this.systemCities);
  }

  add(...places: Place[]): void {
    for (const place of places) {
      this.places.add(place);
      for (const key of footprintKeys(place.dot.x, place.dot.y, place.size)) this.#byTile.set(key, place);
    }
  }

  remove(place: Place): void {
    if (!this.places.delete(place)) return;
    for (const key of footprintKeys(place.dot.x, place.dot.y, place.size)) this.#byTile.delete(key);
  }

  /** What covers a tile. */
  at(tile: Point): Place | undefined {
    if (!this.terrain.grid.isTile(tile.x, tile.y)) return undefined;
    this.settle(tile, 0);
    return this.#byTile.get(dotKeyOf(tile.x, tile.y));
  }

  /** All within so many rows and columns of a tile. */
  around(middle: Point, reach: number): Place[] {
    this.settle(middle, reach);
    return [...this.places].filter(({ dot }) => isWithin(dot, middle, reach));
  }

  territoryAround(middle: Point, reach: number): LandRecord[] {
    this.settle(middle, reach);
    return [...this.territory.values()].filter((tile) => isWithin(tile, middle, reach));
  }

  nearest(from: Point, isWanted: (place: Place) => boolean, reach = 20): Place | undefined {
    return sortedBy(this.around(from, reach), ({ dot }) => distance(dot, from)).find(isWanted);
  }

  /** Whether an object fits there, as far as the land is filled: `settle` it first. */
  isFree(start: Point, size: number): boolean {
    return (
      this.terrain.isOpen(start, size) && footprintKeys(start.x, start.y, size).every((key) => !this.#byTile.has(key))
    );
  }

  /** Whether a tile stays free between an object there and all others: else what is in front would hide the other. */
  hasRoom({ x, y }: Point, size: number): boolean {
    return footprintKeys(x + 1, y + 1, size + 2).every((key) => !this.#byTile.has(key));
  }

  isClearing(tile: Point): boolean {
    return isWithin(tile, this.firstHome, 4);
  }

  /** The nearest start tile at which an object fits and has room, or else only fits. */
  freeNear(tile: Point, size: number): Point {
    const { side } = this.terrain.grid;
    const middle = { x: Math.max(1, Math.min(side, tile.x)), y: Math.max(1, Math.min(side, tile.y)) };
    let nearest: Point | undefined;
    for (let [ring, last] = [0, side]; ring < last; ring++) {
      this.settle(middle, ring + size);
      for (let x = middle.x - ring; x <= middle.x + ring; x++)
        for (let y = middle.y - ring; y <= middle.y + ring; y++) {
          if (!this.isFree({ x, y }, size)) continue;
          if (this.hasRoom({ x, y }, size)) return { x, y };
          if (!nearest) [nearest, last] = [{ x, y }, ring + detour];
        }
    }
    if (!nearest) throw new Error('The world is full');
    return nearest;
  }

  /** Fills the districts round a tile that are still empty. */
  settle(middle: Point, reach: number, hasFort?: boolean): void {
    const { side } = this.terrain.grid;
    for (let x = cornerOf(Math.max(1, middle.x - reach)); x <= Math.min(side, middle.x + reach); x += districtSide)
      for (let y = cornerOf(Math.max(1, middle.y - reach)); y <= Math.min(side, middle.y + reach); y += districtSide) {
        if (this.#settled.has(dotKeyOf(x, y))) continue;
        this.#settled.add(dotKeyOf(x, y));
        const land = new Settler(this.lord.realm, this, { x, y }, this.lord.now).settle(hasFort);
        for (const tile of land) this.territory.set(dotKeyOf(tile.x, tile.y), tile);
      }
  }
}
