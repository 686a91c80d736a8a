import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { highestRebel } from '#resource/tables/src/ids/world.ts';
import type { Lord } from '../../../core/Lord.ts';
import { districtSide } from './district.ts';
import { Land } from './Land.ts';
import { chief, type Place, rebels, site } from './Place.ts';
import { Settler } from './Settler.ts';
import { terrainOf } from './terrain.ts';

/** The highest rebels that each kind of lord has beaten. */
export const beatenAtFirst = { new: 0, mid: 8, poor: 8, rich: 25 } as const;

/**
 * Where a lord's city stands at first: in a province whose rebels suit him, at the border of an alliance's land, and as near
 * to a system city as that can be.
 */
export function firstHome({ tables, situation }: Lord): Point {
  const terrain = terrainOf(tables);
  const next = beatenAtFirst[situation] + 1;
  for (const city of terrain.cities.toReversed()) {
    const [x, y] = [city.x, city.y].map((index) => Math.floor(index / districtSide) * districtSide + districtSide / 2);
    const home = { x: x + 6, y: y + 2 };
    const [from, to] = terrain.levelsAt(home, 'rebels');
    if (
      from <= next &&
      next + 3 <= to &&
      terrain.isOpen({ x, y }, 2) &&
      terrain.isOpen({ x: home.x + 2, y: home.y + 2 }, 5)
    )
      return home;
  }
  throw new Error('The world has no place for a city');
}

/** The land with the lord's city, and within sight of it one of each thing that he can march on. */
export function landRound(lord: Lord, home: Point, beaten: number): { land: Land; city: Place } {
  const { tables } = lord;
  const land = new Land(lord, home);
  const city = { dot: { t: ViewDotType.playerCity, ...home, qq: lord.record.id }, size: 2 };
  const put = (rows: number, cols: number, size: number, make: (start: Point) => Place[]) => {
    const wished = { x: home.x + rows, y: home.y + cols };
    const starts = [0, 1, 2, 3].flatMap((x) => [0, 1, 2].map((y) => ({ x: wished.x + x, y: wished.y + y })));
    const start = starts.find((tile) => land.isFree(tile, size));
    if (start) land.add(...make(start));
  };
  const level = (more: number) => Math.min(highestRebel, beaten + more);
  const firstOf = (table: TableWith<'id' | 'level'>, least: number) =>
    tables.rows(table).find((row) => Number(row.level) >= least)?.id ?? 1;

  land.add(city);
  put(2, 0, 1, (tile) => [rebels(tile, level(1))]);
  put(1, 3, 1, (tile) => [rebels(tile, level(3))]);
  put(-3, -1, 2, (start) => site(start, firstOf('world_mine', land.terrain.levelsAt(home, 'sites')[0])));
  put(5, 5, 2, (start) => [chief(start, firstOf('world_head', level(1)), lord.now + 2 * 3600)]);
  put(5, 2, 2, (start) => {
    const { shieldEnds, ...rival } = new Settler(lord.realm, land, start, lord.now).city(
      start,
      Math.ceil(lord.record.lv * 0.7),
    );
    return [rival];
  });
  land.settle(home, 0, true);
  return { land, city };
}
