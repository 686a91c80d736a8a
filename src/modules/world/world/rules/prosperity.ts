/** How a city's prosperity comes back, for client and local server. */

/** Settings of the tables. */
export interface Mending {
  readonly perMinute: number;
  /** The share of all its prosperity below which a city burns. */
  readonly burnsBelow: number;
}

/** What comes back in the next minute: half as much while the city burns. */
export const nextMinute = ({ perMinute, burnsBelow }: Mending, prosperity: number, most: number): number =>
  prosperity < most * burnsBelow ? perMinute / 2 : perMinute;

export function mended(mending: Mending, prosperity: number, most: number, minutes: number): number {
  let now = prosperity;
  for (let left = Math.floor(minutes); left > 0 && now < most; left--) now += nextMinute(mending, now, most);
  return Math.min(now, most);
}
