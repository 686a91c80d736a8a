import { HeroKind } from '#framework/ids/HeroKind.ts';

/** Formations as maps, and the texts in which they leave the client. */

/** Heroes by position. An empty position has no key. */
export type Positions = Readonly<Record<number, number>>;
export type TroopsByHero = Readonly<Record<number, number>>;
export type HeroTroops = Readonly<Record<number, readonly [hero: number, troops: number]>>;

/** For infantry and cavalry, and for archers and advisers. */
export const frontRow = [1, 2, 3] as const;
export const backRow = [4, 5, 6] as const;
export const positions: readonly number[] = [...frontRow, ...backRow];

export const rowOfPosition = (position: number): readonly number[] => (position <= 3 ? frontRow : backRow);

export const kindsAt = (position: number): readonly HeroKind[] =>
  position <= 3 ? [HeroKind.Infantry, HeroKind.Sowar] : [HeroKind.Archer, HeroKind.Adviser];

/** "1:20001;4:20008", by ascending key. */
export const pairsText = (map: Readonly<Record<number, number>>): string =>
  Object.entries(map)
    .map((pair) => pair.join(':'))
    .join(';');

/** A saved line-up: ",20001:300,,,,20008". A hero without troops gets as many as fit when it is loaded. */
export const slotsText = (heroes: Positions, troops: TroopsByHero = {}): string =>
  positions
    .map((position) => {
      const hero = heroes[position];
      return hero && troops[hero] ? `${hero}:${troops[hero]}` : (hero ?? '');
    })
    .join(',');

/** From a list that begins with position 1. */
export const positionsOf = (heroes: readonly (number | undefined)[] = []): Positions =>
  Object.fromEntries(heroes.flatMap((hero, at) => (hero ? [[at + 1, hero]] : [])));

export const onlyHeroes = (heroes: Positions, stays: (hero: number) => boolean): Positions =>
  Object.fromEntries(Object.entries(heroes).filter(([, hero]) => stays(hero)));

export const placeOf = (heroes: Positions, hero: number | undefined): number | undefined =>
  hero ? positions.find((position) => heroes[position] === hero) : undefined;

/**
 * The player has made one line-up of another: where a place of the first is in the second. It goes with its hero. If he has
 * been taken off, or nobody stood there, it stays, or is the place that was left by whoever stands there now.
 */
export function seatIn(after: Positions, before: Positions, place: number): number {
  const moved = placeOf(after, before[place]);
  if (moved) return moved;
  let seat = place;
  for (let left = placeOf(before, after[seat]); left; left = placeOf(before, after[seat])) seat = left;
  return seat;
}

/**
 * Where the owner of a place finds it in the second line-up. Places change hands with an owner who is moved, not among those
 * who stand in for others.
 */
export function ownSeatIn(after: Positions, before: Positions, owners: Positions, place: number): number {
  const first = seatIn(after, before, place);
  for (let seat = first; before[seat] !== owners[seat]; seat = seatIn(after, before, seat))
    if (seat === place) return place;
  return first;
}
