import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import { soldiersOf } from '../world/armies/troops.ts';
import { distance, isNeighbourCity, ofAlliance, type Place } from '../world/land/Place.ts';
import { addPlace, cityAt, cityOf, removePlace } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';
import { asNeighbour } from './helpers.ts';
import type { Member } from './League.ts';
import { leagueOf } from './membership.ts';
import { isAround } from './presence.ts';
import { garrisonAt, halls } from './rallies/War.ts';

/** Tiles round a lord's city within which an ally has to live who leads a rally or is guarded. */
const reach = 20;
/** Where fewer such allies than `few` live, `settlers` members settle down. */
const [few, settlers] = [3, 4];

/** Cities of his alliance near the lord, the nearest first, save those of members who don't look in these days. Some neighbours only bear its name. */
function alliesNear(lord: Lord): Place[] {
  const { land, home } = worldOf(lord);
  const league = leagueOf(lord);
  const isThere = ({ neighbour }: Place) => {
    const member = league?.members.get(neighbour?.id ?? 0);
    return !member || isAround(member);
  };
  const isAlly = (place: Place) => isNeighbourCity(place) && place.dot.lid === league?.id && isThere(place);
  return sortedBy(league ? land.around(home, reach).filter(isAlly) : [], ({ dot }) => distance(dot, home));
}

/** Cities of allies who live near the lord, the nearest first. Where there are hardly any, members settle down. */
export function bringAllies(lord: Lord): Place[] {
  const near = alliesNear(lord);
  if (near.length >= few) return near;
  const { land, home } = worldOf(lord);
  const others = membersAtHome(lord).filter((city) => !near.includes(city) && !isBound(lord, city));
  for (const [at, city] of others.slice(0, settlers).entries()) {
    if (land.places.has(city)) removePlace(lord, city);
    assign(city.dot, land.freeNear({ x: home.x - 6 - 3 * at, y: home.y + 5 }, city.size));
    addPlace(lord, city);
  }
  return alliesNear(lord);
}

/** An army of the lord is with him or on its way, or foes are: he stays where he is. */
const isBound = (lord: Lord, city: Place): boolean =>
  [...worldOf(lord).armies.values(), ...lord.of(halls).wars.values()].some(({ target }) => target === city);

/** Members who can come to a rally, wherever they live: those with the most soldiers at home first. */
export function membersAtHome(lord: Lord): Place[] {
  const cities =
    leagueOf(lord)
      ?.around()
      .map((member) => cityFor(lord, member)) ?? [];
  const armies = cities
    .filter(({ away }) => !away)
    .flatMap((city) => garrisonAt(lord, city).map((army) => ({ city, army })));
  return sortedBy(armies, ({ army }) => -soldiersOf(army)).map(({ city }) => city);
}

/** Members' cities, by the members' ids. Each keeps his, also while it isn't on the lord's map: its `away` says that he is out. */
const citiesOf = once((_lord: Lord) => new Map<number, Place>());

function cityFor(lord: Lord, { id, person }: Member): Place {
  const cities = citiesOf(lord);
  const city = cities.get(id) ?? cityOf(lord, id) ?? cityAt(person());
  cities.set(id, city);
  // He stays the same object: armies that he has sent out know him by it.
  const neighbour = asNeighbour(lord, person());
  city.neighbour = city.neighbour ? assign(city.neighbour, neighbour) : neighbour;
  assign(city.dot, ofAlliance(person().alliance));
  return city;
}
