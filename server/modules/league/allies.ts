import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import type { Lord } from '../../core/Lord.ts';
import { soldiersOf } from '../world/armies/troops.ts';
import { distance, isNeighbourCity, ofAlliance, type Place } from '../world/land/Place.ts';
import { armyOf } from '../world/neighbours.ts';
import { addPlace, cityAt, cityOf, removePlace } from '../world/places.ts';
import { garrisonOf } from '../world/recovery.ts';
import { worldOf } from '../world/surroundings.ts';
import { asNeighbour } from './helpers.ts';
import type { Member } from './League.ts';
import { leagueOf } from './membership.ts';
import { isAround } from './presence.ts';
import { halls } from './rallies/War.ts';

/** Tiles round a lord's city within which his allies can fight beside him. */
const reach = 20;
/** Where fewer allies than `few` live, `settlers` members settle down. More only come for his rallies, until there are `most`. */
const [few, settlers, most] = [3, 4, 8];
/** Who has lost less than half of his soldiers comes first, then who has at least a tenth of them. */
const shares = [1 / 2, 1 / 10];

const idOf = ({ neighbour }: Place): number => neighbour?.id ?? 0;

/** Where his allies live round the lord, the nearest first. Not each neighbour who bears its name is a member. */
function citiesNear(lord: Lord): Place[] {
  const { land, home } = worldOf(lord);
  const league = leagueOf(lord);
  if (!league) return [];
  const cities = land.around(home, reach).filter((place) => isNeighbourCity(place) && place.dot.lid === league.id);
  return sortedBy(cities, ({ dot }) => distance(dot, home));
}

/** Whether he looks in these days. */
function isThere(lord: Lord, city: Place): boolean {
  const member = leagueOf(lord)?.members.get(idOf(city));
  return !member || isAround(member);
}

/** Cities of allies near the lord. Where there are hardly any, members settle down; where he has moved among too many, some leave. */
export function bringAllies(lord: Lord): Place[] {
  const isMember = (city: Place) => !!leagueOf(lord)?.members.has(idOf(city));
  while (citiesNear(lord).length > most) if (!makeRoom(lord, isMember)) break;
  const alliesNear = () => citiesNear(lord).filter((city) => isThere(lord, city));
  if (alliesNear().length < few)
    for (let count = 0; count < settlers; count++) if (!settleDown(lord, (city) => hasSoldiers(lord, city))) break;
  return alliesNear();
}

/** The strongest ally who can come to the lord's rally, save some; where all have lost their soldiers another member settles down. */
export function callAlly(lord: Lord, spared: ReadonlySet<number>): Place | undefined {
  for (const share of shares) {
    const isReady = (city: Place) => !spared.has(idOf(city)) && hasSoldiers(lord, city, share);
    const [strongest] = sortedBy(bringAllies(lord).filter(isReady), ({ dot: { al = 0 } }) => -al);
    const ally = strongest ?? settleDown(lord, isReady);
    if (ally) return ally;
  }
  return undefined;
}

/** The share of his soldiers that an ally has at home. */
const shareAt = (lord: Lord, city: Place): number =>
  city.neighbour ? soldiersOf(garrisonOf(lord, city, city.neighbour)) / soldiersOf(armyOf(lord, city.neighbour)) : 0;

const hasSoldiers = (lord: Lord, city: Place, share = shares[0]): boolean => !city.away && shareAt(lord, city) > share;

/** One more member who is ready comes to live near the lord. Each has one city: who has lived near him before follows him when he moves. */
function settleDown(lord: Lord, isReady: (city: Place) => boolean): Place | undefined {
  const near = citiesNear(lord);
  const known = new Set(near.map(idOf));
  const newcomers =
    leagueOf(lord)
      ?.around()
      .filter(({ id }) => !known.has(id)) ?? [];
  for (const member of newcomers) {
    const city = cityFor(lord, member);
    if (isBound(lord, city) || !isReady(city)) continue;
    const isIdle = (near: Place) => !isThere(lord, near) || !isReady(near);
    while (citiesNear(lord).length >= most) if (!makeRoom(lord, isIdle)) return undefined;
    const { home } = worldOf(lord);
    return move(lord, city, home.x - 6 - 3 * (near.length % settlers), home.y + 5);
  }
  return undefined;
}

function cityFor(lord: Lord, { person }: Member): Place {
  const city = cityOf(lord, person().id) ?? cityAt(person());
  city.neighbour = asNeighbour(lord, person());
  assign(city.dot, ofAlliance(person().alliance));
  return city;
}

/** An army of the lord is with him or on its way, or foes are: he stays where he is. */
const isBound = (lord: Lord, city: Place): boolean =>
  [...worldOf(lord).armies.values(), ...lord.of(halls).wars.values()].some(({ target }) => target === city);

/** Of those who live near the lord and can go, the one with the fewest soldiers moves out of reach, with what he has left. */
function makeRoom(lord: Lord, canGo: (city: Place) => boolean): boolean {
  const free = citiesNear(lord).filter((city) => !city.away && !isBound(lord, city) && canGo(city));
  const [city] = sortedBy(free, (each) => shareAt(lord, each));
  if (!city) return false;
  const { home, land } = worldOf(lord);
  const aside = 2 * reach * (home.x > land.terrain.grid.side / 2 ? -1 : 1);
  move(lord, city, home.x + aside, home.y);
  return true;
}

function move(lord: Lord, city: Place, x: number, y: number): Place {
  const { land } = worldOf(lord);
  if (land.places.has(city)) removePlace(lord, city);
  assign(city.dot, land.freeNear({ x, y }, city.size));
  return addPlace(lord, city);
}
