import type { Lord } from '../../core/Lord.ts';
import { arrivalsOf, leaguesOf } from '../league/leagues.ts';
import { worldOf } from '../world/surroundings.ts';
import { everybodyOf, findPerson, type Person, personOf, strangersOf } from './people.ts';

const isCalled =
  (name: string) =>
  (each: { readonly name: string }): boolean =>
    each.name.toLowerCase() === name.toLowerCase();

export const playerNamed = ({ realm }: Lord, name: string): Person | undefined =>
  [...realm.lords.values()].map(personOf).find(isCalled(name));

/** Whom a lord means by a name: who bears it, or else somebody without an alliance or in the arena. */
export const personNamed = (lord: Lord, name: string): Person | undefined =>
  bearerOf(lord, name) ?? [...arrivalsOf(lord.realm).flat(), ...strangersOf(lord.tables)].find(isCalled(name));

/**
 * Whose name nobody else can take: a player, a citizen, a member of an alliance or somebody who lives on the lord's map. Those of
 * his own alliance come first, as names are not unique among the made-up ones.
 */
export function bearerOf(lord: Lord, name: string): Person | undefined {
  const { realm } = lord;
  const isCalledSo = isCalled(name);
  const { alliance, home, land } = worldOf(lord);
  const membersOf = (league = leaguesOf(realm).get(alliance?.id ?? 0)) =>
    [...(league?.members.values() ?? [])].map(({ person }) => person());
  const known = [...everybodyOf(realm), ...membersOf()].find(isCalledSo);
  if (known) return known;
  land.settle(home, 20);
  const neighbour = [...land.places].find((place) => place.neighbour && isCalledSo(place.neighbour))?.neighbour;
  return neighbour
    ? findPerson(lord, neighbour.id)
    : [...leaguesOf(realm).values()].flatMap(membersOf).find(isCalledSo);
}
