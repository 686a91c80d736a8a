import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Lord } from '../../core/Lord.ts';
import { districtSide } from '../world/land/district.ts';
import { alliances } from '../world/land/Settler.ts';
import { worldOf } from '../world/surroundings.ts';
import { buildingsOf, isSame, tableOf } from './buildings.ts';
import type { League } from './League.ts';
import { isMadeUp } from './leagues.ts';
import { complete, raise, siteOf } from './sites.ts';

/** What an alliance of the server has, and how far from its fort. */
const estate = [
  [ViewDotType.fort, 0],
  [ViewDotType.bartizan, 3],
  [ViewDotType.leagueMine, -2],
  [ViewDotType.depot, 2],
] as const;

/** How far the nearest fort is looked for of those that have some on the map, in tiles. */
const reaches = [20, 32, 44, 56, 68, 80];

/** Who has left an alliance last: what it has goes on standing in his world, also if no other player knows it. */
export const lastPlayers = new WeakMap<League, Lord>();

/** A lord has joined an alliance: what it has stands in his world, too. */
export function findEstate(lord: Lord, league: League): void {
  const { land, home } = worldOf(lord);
  const isFort = ({ dot: { t, lid } }: { dot: { t: number; lid?: number } }) =>
    t === ViewDotType.fort && lid === league.id;
  const fellows = league.lords();
  const others = (fellows.length > 1 ? fellows : [lastPlayers.get(league) ?? lord]).filter((each) => each !== lord);
  const isFirst = others.length === 0 && !lastPlayers.has(league);
  if (isMadeUp(league)) {
    const isOnMap = alliances.some(({ id }) => id === league.id);
    const reach = isOnMap ? reaches.find((each) => land.nearest(home, isFort, each)) : undefined;
    const fort = reach ? land.nearest(home, isFort, reach) : undefined;
    if (isFirst || !fort) found(lord, league, fort?.dot ?? freeLand(lord));
  }
  const theirs = others.flatMap((other) => buildingsOf(other, league)).filter(({ dot }) => dot.cpl === 1);
  for (const place of theirs) raise(lord, place.dot, place.dot, siteOf(lord, place).finishedAt, place.leavesAt);
  // On the map a depot may stand in its scaffold, at which nobody works.
  for (const place of buildingsOf(lord).filter(({ dot }) => dot.cpl !== 1))
    if (isFirst || theirs.some(({ dot: { t, tid } }) => isSame(place, t, tid))) complete(lord, place);
}

/** Each alliance of the server has one of each kind. What the map lacks of them is raised round that tile. */
function found(lord: Lord, league: League, middle: Point): void {
  const own = buildingsOf(lord);
  for (const [t, away] of estate) {
    if (own.some(({ dot }) => dot.t === t)) continue;
    const rows = lord.tables.rows(tableOf[t] ?? '');
    const tid = rows[t === ViewDotType.leagueMine ? league.id % rows.length : 0].id;
    raise(lord, { t, tid }, { x: middle.x + away, y: middle.y + Math.abs(away) });
  }
}

/** The nearest land beyond his own that no alliance holds. */
function freeLand(lord: Lord): Point {
  const { land, home } = worldOf(lord);
  const middleOf = (index: number, districts: number) =>
    (Math.floor((index - 1) / districtSide) + districts) * districtSide + districtSide / 2;
  for (let ring = 2; ; ring++)
    for (let rows = -ring; rows <= ring; rows++)
      for (let cols = -ring; cols <= ring; cols++) {
        const tile = { x: middleOf(home.x, rows), y: middleOf(home.y, cols) };
        const isBeyond = Math.max(Math.abs(rows), Math.abs(cols)) === ring;
        if (isBeyond && land.terrain.isOpen(tile, 6) && land.territoryAround(tile, 6).length === 0) return tile;
      }
}
