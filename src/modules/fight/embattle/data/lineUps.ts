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
 * The player has made `mine` out of the line-up `told`: where he has put a place of `told`. A place goes with its hero. If he has
 * been taken off, or nobody stood there, it stays, or is the place that was left by whoever stands there now. So if a hero of
 * place 1 is moved to place 2, which was empty, place 1 is found at 2, and 2 at 1.
 */
export function seatIn(mine: Positions, told: Positions, place: number): number {
  const moved = placeOf(mine, told[place]);
  if (moved) return moved;
  let seat = place;
  for (let left = placeOf(told, mine[seat]); left; left = placeOf(told, mine[seat])) seat = left;
  return seat;
}

/**
 * Where the owner of a place of `told` finds it in `mine`. A place moves only if an owner moves with it, not where the player has
 * changed round those who stand in for others. `owners` has whose the places are: if 1 and 2 belong to Zhao Yun and Ma Chao, who
 * are away, and their stand-ins change places, both find their own ones. If Ma Chao himself is moved from 2 to 1, 1 is his now.
 */
export function ownSeatIn(mine: Positions, told: Positions, owners: Positions, place: number): number {
  const moved = seatIn(mine, told, place);
  for (let seat = moved; told[seat] !== owners[seat]; seat = seatIn(mine, told, seat)) if (seat === place) return place;
  return moved;
}
