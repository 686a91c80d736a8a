import type { Lord } from '../../core/Lord.ts';
import { takenBy } from '../world/finding.ts';
import { distance, isNeighbourCity, ofAlliance, type Place } from '../world/land/Place.ts';
import { addPlace, cityAt, cityOf, removePlace } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';
import { asNeighbour } from './helpers.ts';
import { leagueOf } from './membership.ts';
import { isAround } from './presence.ts';

/** Within so many tiles his allies can fight beside a lord. */
const reach = 20;
/** Where fewer live than `few`, so many members settle down; more of them only come for his rallies, until there are `most`. */
const [few, settlers, most] = [3, 4, 8];

/** Where those of his allies live who look in these days, the nearest first. */
export function alliesNear(lord: Lord): Place[] {
  const near = neighboursOf(lord);
  if (near.length < few) for (let count = 0; count < settlers; count++) near.push(...settleDown(lord));
  return near;
}

function neighboursOf(lord: Lord): Place[] {
  const { land, home } = worldOf(lord);
  const league = leagueOf(lord);
  if (!league) return [];
  // Not each neighbour who bears its name is a member.
  const isThere = ({ neighbour }: Place) => {
    const member = league.members.get(neighbour?.id ?? 0);
    return !member || isAround(member);
  };
  return land
    .around(home, reach)
    .filter((place) => isNeighbourCity(place) && place.dot.lid === league.id && isThere(place))
    .sort((a, b) => distance(a.dot, home) - distance(b.dot, home));
}

/** One more member comes to live near the lord. Each has one city: who has lived near him before follows him when he moves. */
export function settleDown(lord: Lord): Place[] {
  const { land, home } = worldOf(lord);
  const near = neighboursOf(lord);
  const stay = new Set([...near, ...takenBy(lord)].map((place) => place?.neighbour?.id));
  const members = near.length < most ? (leagueOf(lord)?.around() ?? []) : [];
  const person = members.find(({ id }) => !stay.has(id))?.person();
  if (!person) return [];
  const known = cityOf(lord, person.id);
  if (known) removePlace(lord, known);
  const place = known ?? cityAt(person);
  place.neighbour = asNeighbour(lord, person);
  const start = { x: home.x - 6 - 3 * (near.length % settlers), y: home.y + 5 };
  Object.assign(place.dot, ofAlliance(person.alliance), land.freeNear(start, place.size));
  return [addPlace(lord, place)];
}
