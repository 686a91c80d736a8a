import { splitMuilt } from './splitMuilt.ts';

/** Picks a channel's product from a list such as "0:p0;17:p17", where 0 stands for all channels that are not named. */
export function productIdFor(channel: number | string | undefined, list: string): string | undefined {
  let usual: string | undefined;
  for (const [named, id] of splitMuilt(list, ';', ':') as string[][]) {
    if (named === String(channel)) return id;
    if (named === '0') usual = id;
  }
  return usual;
}
