import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Place } from '../../world/land/Place.ts';
import { addPlace, removePlace } from '../../world/places.ts';
import { worldOf } from '../../world/surroundings.ts';
import { type AnyEvent, isRunning, spanOf } from '../events.ts';

/** What events put on the map while they run. */

/** Since when each event's foes are there, by lord. */
const since = new WeakMap<Lord, Map<AnyEvent, number>>();

/** Calls `lay` once in each run of the event, and takes all foes of these kinds away when it is over. */
export function keepPrey(lord: Lord, event: AnyEvent, kinds: readonly ViewDotType[], lay: () => void): void {
  const known = since.get(lord) ?? new Map<AnyEvent, number>();
  since.set(lord, known);
  const run = isRunning(lord, event) ? spanOf(lord, event).start : 0;
  if (known.get(event) === run || (run === 0 && !known.has(event))) return;
  if (known.get(event)) clearPrey(lord, kinds);
  known.set(event, run);
  if (run > 0) lay();
}

export function clearPrey(lord: Lord, kinds: readonly ViewDotType[]): void {
  for (const place of [...worldOf(lord).land.places]) if (kinds.includes(place.dot.t)) removePlace(lord, place);
}

const { dz_rebel, dongzhou, zj_rebel, zhangjiao, nm_rebel, nanman, threeCamp, threeBoss } = ViewDotType;
/** Foes whom "Search" lists for events, and their leaders: a kind that is missing here stays behind when the city moves. */
const followers: ReadonlySet<ViewDotType> = new Set([
  ...[dz_rebel, dongzhou, zj_rebel, zhangjiao],
  ...[nm_rebel, nanman, threeCamp, threeBoss],
]);

/** The lord's city has moved away from a tile: the foes of events come along, as they are. */
export function followCity(lord: Lord, left: Point): void {
  const { land, home } = worldOf(lord);
  for (const place of [...land.places].filter(({ dot }) => followers.has(dot.t))) {
    const { x, y } = place.dot;
    removePlace(lord, place);
    place.origin = undefined;
    assign(place.dot, land.freeNear({ x: home.x + x - left.x, y: home.y + y - left.y }, place.size));
    addPlace(lord, place);
    place.moved?.({ x, y });
  }
}

export type Offset = readonly [rows: number, columns: number];
/** Something for the map that has no tile yet. */
export type Foe = Omit<Place, 'dot'> & { readonly dot: Omit<Place['dot'], 'x' | 'y'> };

/** The nearest free tile to one that lies so many rows and columns from the lord's city. */
function siteNear(lord: Lord, [rows, columns]: Offset, size: number): Point {
  const { land, home } = worldOf(lord);
  return land.freeNear({ x: home.x + rows, y: home.y + columns }, size);
}

export function putNear(lord: Lord, offset: Offset, { dot, ...place }: Foe): Place {
  return addPlace(lord, { ...place, dot: { ...dot, ...siteNear(lord, offset, place.size) } });
}

/** The row of a table whose level comes nearest to one from below; the lowest if all are higher. */
export function rowFor(lord: Lord, table: TableWith<'id' | 'level'>, level: number): number {
  const rows = lord.tables.rows(table);
  return (rows.findLast((each) => Number(each.level) <= level) ?? rows[0]).id;
}
