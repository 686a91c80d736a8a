import type { Tables } from './Tables.ts';

/** What comes back of a city's prosperity in its next minute: half as much while it burns. The client reckons alike. */
export function mending(tables: Tables, prosperity: number, most: number): number {
  const whole = tables.setting('build_init', 'reProTime');
  return prosperity < most * tables.setting('world_init', 'firePercent') ? whole / 2 : whole;
}

export function mended(tables: Tables, prosperity: number, most: number, minutes: number): number {
  let now = prosperity;
  for (let left = Math.floor(minutes); left > 0 && now < most; left--) now += mending(tables, now, most);
  return Math.min(now, most);
}
