/** A row of `fight_scoreregion`. */
export interface RegionRow {
  /** The least power of an enemy for whom it holds. */
  readonly id: number;
  readonly value: string | number;
}

/** Against an enemy of this power: from which share of it an army is a match, and from which it is the stronger one. */
function regionFor(regions: readonly RegionRow[], power: number): [low: number, high: number] {
  const { value } = regions.findLast(({ id }) => id <= power) ?? regions[0] ?? {};
  const [low = 1, high = 1] = value ? String(value).split(',').map(Number) : [];
  return [low, high];
}

/** With how much power monsters count against so many heroes: if they are fewer, each lasts longer than his power says. */
export const powerOfFew = (power: number, monsters: number, heroes: number): number =>
  power * Math.sqrt(Math.max(1, heroes / monsters));

/** Each army that comes after the first one asks for this much more power than one alone. */
const tiring = 0.2;

/** The power with which one army beats so many others of the same `power`, one after the other. */
export const powerToBeatAll = (power: number, armies: number): number => power * (1 + tiring * (armies - 1));

/** What the formation says of an army with full troops: which of the two is the stronger one. */
export function matchOf(regions: readonly RegionRow[], own: number, enemy: number): 'weaker' | 'match' | 'stronger' {
  const [low, high] = regionFor(regions, enemy);
  const share = own / enemy;
  if (share < low) return 'weaker';
  return share < high ? 'match' : 'stronger';
}

/** The most power of an enemy to whom an army with so much is the stronger one. */
export const powerOfBeaten = (regions: readonly RegionRow[], own: number): number => own / regionFor(regions, own)[1];
