import type { Lord } from '../../core/Lord.ts';
import { takenBy } from '../world/finding.ts';
import { distance, type Place } from '../world/land/Place.ts';
import { isNeighbourCity } from '../world/neighbours.ts';
import { addPlace, cityAt, cityOf, removePlace } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';
import { asNeighbour } from './helpers.ts';
import type { Member } from './League.ts';
import { leagueOf } from './membership.ts';
import { isAround } from './presence.ts';

/** Within so many tiles his allies can fight beside a lord, and so many live there at least, if his alliance has them. */
const [reach, enough] = [20, 8];

/**
 * Where those of his allies live who look in these days, the nearest first. Where they are few, members of the alliance settle
 * down round him.
 */
export function alliesNear(lord: Lord): Place[] {
  const { land, home } = worldOf(lord);
  const league = leagueOf(lord);
  if (!league) return [];
  const near = land
    .around(home, reach)
    .filter((place) => isNeighbourCity(place) && place.dot.lid === league.id)
    .sort((a, b) => distance(a.dot, home) - distance(b.dot, home));
  const others = league.around().filter(({ id }) => !near.some(({ neighbour }) => neighbour?.id === id));
  const settlers = others.slice(0, Math.max(0, enough - near.length));
  // Not each neighbour who bears its name is a member.
  const isThere = ({ neighbour }: Place) => {
    const member = league.members.get(neighbour?.id ?? 0);
    return !member || isAround(member);
  };
  return [...near.filter(isThere), ...settlers.map((member, at) => settleDown(lord, member, near.length + at))];
}

/** Each lives in one place: who has settled round the lord before follows him when he moves his city. */
function settleDown(lord: Lord, { id, person }: Member, at: number): Place {
  const { land, home } = worldOf(lord);
  const known = cityOf(lord, id);
  if (known && takenBy(lord).has(known)) return known;
  if (known) removePlace(lord, known);
  const place = known ?? cityAt(person());
  place.neighbour = asNeighbour(lord, person());
  const start = { x: home.x - 5 - 3 * (at % 4), y: home.y + 5 + 3 * Math.floor(at / 4) };
  Object.assign(place.dot, land.freeNear(start, place.size));
  return addPlace(lord, place);
}
