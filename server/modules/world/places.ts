import { toNumbers } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { AreaLoad } from '#modules/world/world/messages.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { mended } from '#modules/world/world/rules/prosperity.ts';
import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Lord } from '../../core/Lord.ts';
import { mendingOf } from '../../core/prosperity.ts';
import { buff } from '../avatar/buff.ts';
import { levelOf } from '../build/city.ts';
import { lookOf } from '../build/decorations.ts';
import { findPerson, type Person } from '../chat/people.ts';
import { leaguesOf } from '../league/leagues.ts';
import { secondsUntil } from './Agenda.ts';
import { type Alliance, ofAlliance, type Place } from './land/Place.ts';
import { worldOf } from './surroundings.ts';

/** The objects of the map as the client is told of them. */

/** Rows and columns that a tall screen shows beyond its middle. */
const screenReach = 10;

/** Seconds left of the lord's peace shield, also while what has happened under it is made up for. */
export const shieldOf = (lord: Lord): number =>
  Math.max(0, (lord.of(buff).ends.get(Buffs.shield8Hours) ?? 0) - lord.now);

/** The lord's own city. */
export function ownCity(lord: Lord): DotRecord {
  const { id, n, lv, s, pro, pm, plv, sign } = lord.record;
  const { home, alliance } = worldOf(lord);
  return {
    t: ViewDotType.playerCity,
    ...home,
    qq: id,
    n,
    al: lv,
    sc: s,
    sign,
    ...ofAlliance(alliance),
    lv: levelOf(lord, Buildings.palace),
    pro,
    pl: pm,
    plv,
    did: lookOf(lord),
    pt: shieldOf(lord),
  };
}

/** Whom rallies beat at once, by the tables that name their groups of monsters. */
const strongholds: Partial<Record<ViewDotType, 'world_head' | 'world_camp' | 'tribes_npc'>> = {
  [ViewDotType.rebelBoss]: 'world_head',
  [ViewDotType.camp]: 'world_camp',
  [ViewDotType.nm_rebel]: 'tribes_npc',
};

/**
 * Their cards name the power of each monster twice, but that of two tribesmen in each host once: armies that strike one after the
 * other need more than one alone.
 */
function monstersNamed({ tables }: Lord, { t, tid = 0 }: DotRecord): Pick<DotRecord, 'ns'> {
  const table = strongholds[t];
  if (!table) return {};
  const monsters = toNumbers(tables.text('npc_groups', tables.number(table, tid, 'group'), 'monsterids'), ';');
  return { ns: [...monsters, ...(t === ViewDotType.nm_rebel ? monsters.slice(2) : monsters)] };
}

export function dotOf(lord: Lord, place: Place): DotRecord {
  if (place === worldOf(lord).city) return ownCity(lord);
  const { dot, progress, leavesAt, shieldEnds, tornDownAt, burntAt, governor } = place;
  const league = dot.lid && leaguesOf(lord.realm).get(dot.lid);
  const { agenda, alliance } = worldOf(lord);
  const minutes = (agenda.now - (burntAt ?? 0)) / 60;
  return {
    ...dot,
    ...monstersNamed(lord, dot),
    // He gathers there.
    ...(dot.ie && { n: lord.record.n, al: lord.record.lv, ...ofAlliance(alliance) }),
    // Alliances and lords take new names.
    ...(league && { ln: league.alliance.name }),
    ...(progress && { pg: progress() }),
    ...(governor && { orn: governor.record.n }),
    ...(burntAt && { pro: mended(mendingOf(lord.tables), dot.pro ?? 0, dot.pl ?? 0, minutes) }),
    ...(leavesAt && { extCd: secondsUntil(leavesAt) }),
    ...(tornDownAt && { delCd: secondsUntil(tornDownAt) }),
    ...(shieldEnds && { pt: secondsUntil(shieldEnds) }),
  };
}

/** The city of somebody who lives on the lord's map. */
export const cityOf = (lord: Lord, id: number): Place | undefined =>
  [...worldOf(lord).land.places].find(({ dot }) => dot.t === ViewDotType.playerCity && dot.qq === id);

/** Somebody's city, also if it is not on the lord's map. */
export function homeOf(lord: Lord, id: number): Place | undefined {
  const known = cityOf(lord, id);
  const person = known ? undefined : findPerson(lord, id);
  return person ? cityAt(person) : known;
}

/** The city of somebody whom the lord knows from the chat, a ranking or his alliance; without a tile it is not on his map. */
export function cityAt(person: Person, { x, y }: Point = { x: 0, y: 0 }): Place {
  const { id, name, level, power, alliance } = person;
  const lv = Math.max(1, Math.round(level * 0.3));
  const lord = { qq: id, n: name, al: level, sc: power, ...ofAlliance(alliance) };
  const city = { lv, plv: Math.ceil(lv / 3), pro: 400 * lv, pl: 400 * lv };
  return {
    dot: { t: ViewDotType.playerCity, x, y, ...lord, ...city },
    size: 2,
    neighbour: { ...person, hids: '' },
  };
}

const reachOf = (lord: Lord): number => lord.tables.setting('world_init', 'searchX') / 2 + screenReach;

/** The client asks again only after half the search range, so the answer reaches a screen beyond that. */
export function areaRound(lord: Lord, { x, y }: Point): AreaLoad {
  const { land } = worldOf(lord);
  const reach = reachOf(lord);
  const dots = land.around({ x, y }, reach).map((place) => dotOf(lord, place));
  awaitLeaving(lord);
  return { x, y, dots, lds: land.territoryAround({ x, y }, reach) };
}

/** After a change of a place. */
export function tellPlace(lord: Lord, place: Place): void {
  if (worldOf(lord).isWatching) lord.push('VIEWDOT_PUSH', { v: dotOf(lord, place) });
}

/** The same for all of a kind that he can see. */
export function tellPlaces(lord: Lord, hasChanged: (place: Place) => boolean): void {
  const { isWatching, looksAt, land } = worldOf(lord);
  if (!isWatching || !looksAt) return;
  for (const place of land.around(looksAt, reachOf(lord))) if (hasChanged(place)) tellPlace(lord, place);
}

/** Where somebody who is made up lives or gathers, the lord's map shows to which alliance he has changed. Without one nobody guards him. */
export function changeSides(lord: Lord, person: number, alliance: Alliance | undefined): void {
  const { land, armies } = worldOf(lord);
  for (const place of land.places) {
    if (place.neighbour?.id !== person) continue;
    assign(place.neighbour, { alliance });
    assign(place.dot, { lid: alliance?.id, ln: alliance?.name });
    tellPlace(lord, place);
    if (!alliance) for (const army of armies.values()) if (army.target === place) army.leaveStranger();
  }
}

export function addPlace(lord: Lord, place: Place): Place {
  worldOf(lord).land.add(place);
  if (place.leavesAt) scheduleLeave(lord, place);
  tellPlace(lord, place);
  return place;
}

/** After a change of the land that alliances hold. */
export function tellTerritory(lord: Lord): void {
  const { isWatching, looksAt, land } = worldOf(lord);
  if (isWatching && looksAt) lord.push('LEAGUE_FORCE_PUSH', { lds: land.territoryAround(looksAt, reachOf(lord)) });
}

export function removePlace(lord: Lord, place: Place): void {
  const { land, armies } = worldOf(lord);
  land.remove(place);
  lord.push('DISAPPEARDOT_PUSH', { x: place.dot.x, y: place.dot.y });
  for (const army of armies.values()) if (army.target === place) army.breakOff();
}

/**
 * Rebels, chiefs and camps that are beaten, or whose time is up: they come back a few tiles from where they first stood. From
 * where they last did, they would soon be out of the lord's reach.
 */
export function driveAway(lord: Lord, place: Place): void {
  const { land } = worldOf(lord);
  const aside = () => (lord.realm.chance() < 0.5 ? -1 : 1) * (2 + Math.floor(lord.realm.chance() * 4));
  const { x, y } = place.origin ?? place.dot;
  const start = land.freeNear({ x: x + aside(), y: y + aside() }, place.size);
  const leavesAt = place.leavesAt && clock.date() / 1000 + 2 * 3600;
  removePlace(lord, place);
  addPlace(lord, { ...place, origin: { x, y }, dot: { ...place.dot, ...start }, ...(leavesAt && { leavesAt }) });
}

/** Places that stay for a time only begin to come and go once somebody looks for them: the lord on the map, or his alliance. */
export function awaitLeaving(lord: Lord): void {
  for (const place of worldOf(lord).land.places) if (place.leavesAt) scheduleLeave(lord, place);
}

const scheduled = new WeakSet<Place>();

function scheduleLeave(lord: Lord, place: Place): void {
  if (scheduled.has(place)) return;
  scheduled.add(place);
  const { agenda, land } = worldOf(lord);
  agenda.after((place.leavesAt ?? 0) - agenda.now, () => {
    if (!land.places.has(place)) return;
    if (place.left) place.left();
    else driveAway(lord, place);
  });
}
