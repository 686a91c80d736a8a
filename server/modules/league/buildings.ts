import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Lord } from '../../core/Lord.ts';
import { distance, type Place } from '../world/land/Place.ts';
import { worldOf } from '../world/surroundings.ts';
import { leagueOf } from './membership.ts';

/** The buildings that alliances have on the map. */

type Table = 'league_fort' | 'league_bartizan' | 'league_mine' | 'league_depot';
export const tableOf: Readonly<Partial<Record<number, Table>>> = {
  [ViewDotType.fort]: 'league_fort',
  [ViewDotType.bartizan]: 'league_bartizan',
  [ViewDotType.leagueMine]: 'league_mine',
  [ViewDotType.depot]: 'league_depot',
};

export const nameOf = (lord: Lord, { dot }: Place): string =>
  lord.tables.text(tableOf[dot.t] ?? '', dot.tid ?? 0, 'name');

/** An alliance has one building of each row, and one mine of any. */
export const isSame = ({ dot }: Place, type: number, tid?: number) =>
  dot.t === type && (dot.tid === tid || type === ViewDotType.leagueMine);

/** An alliance's buildings in the lord's world: of each kind and row the nearest, as an alliance has no second one. */
export function buildingsOf(lord: Lord, league = leagueOf(lord)): Place[] {
  if (!league) return [];
  const { land, seat } = worldOf(lord);
  land.settle(seat, 20);
  const own = [...land.places].filter(({ dot }) => tableOf[dot.t] && dot.lid === league.id);
  const nearest = own.sort((a, b) => distance(a.dot, seat) - distance(b.dot, seat));
  return nearest.filter(({ dot }, at) => nearest.findIndex((each) => isSame(each, dot.t, dot.tid)) === at);
}
