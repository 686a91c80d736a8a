import type { Lord } from '../../core/Lord.ts';
import type { League } from '../league/League.ts';
import { arrivalsOf, leaguesOf } from '../league/leagues.ts';
import { worldOf } from '../world/surroundings.ts';
import { everybodyOf, findPerson, type Person, personOf, strangers, strangersOf } from './people.ts';

const isCalled =
  (name: string) =>
  (each: { readonly name: string }): boolean =>
    each.name.toLowerCase() === name.toLowerCase();

export const playerNamed = ({ realm }: Lord, name: string): Person | undefined =>
  [...realm.lords.values()].map(personOf).find(isCalled(name));

/**
 * Whom a lord means by a name, as names are not unique among the made-up ones: first who is near him, then those without an alliance
 * and those whom he meets in the arena, then everybody else.
 */
export function personNamed(lord: Lord, name: string): Person | undefined {
  const met = [...arrivalsOf(lord.realm).flat(), ...strangers.flatMap((each) => each.metBy(lord))];
  return (
    neighbourNamed(lord, name) ??
    met.find(isCalled(name)) ??
    memberNamed(lord, name) ??
    strangersOf(lord.tables).find(isCalled(name))
  );
}

/** Whose name nobody else can take. */
export const bearerOf = (lord: Lord, name: string): Person | undefined =>
  neighbourNamed(lord, name) ?? memberNamed(lord, name);

const membersOf = (league: League | undefined): Person[] =>
  [...(league?.members.values() ?? [])].map(({ person }) => person());

/** A member of any alliance. */
const memberNamed = ({ realm }: Lord, name: string): Person | undefined =>
  [...leaguesOf(realm).values()].flatMap(membersOf).find(isCalled(name));

/** A player, a citizen, a member of the lord's own alliance or somebody who lives on his map. */
function neighbourNamed(lord: Lord, name: string): Person | undefined {
  const { realm } = lord;
  const { alliance, home, land } = worldOf(lord);
  const comrades = membersOf(leaguesOf(realm).get(alliance?.id ?? 0));
  const known = [...everybodyOf(realm), ...comrades].find(isCalled(name));
  if (known) return known;
  land.settle(home, 20);
  const found = [...land.places].find(({ neighbour }) => neighbour && isCalled(name)(neighbour))?.neighbour;
  return found && findPerson(lord, found.id);
}
