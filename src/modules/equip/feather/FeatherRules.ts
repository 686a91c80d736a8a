import type { Pair } from '#common/cells/pairs.ts';
import { toPairList } from '#common/cells/pairs.ts';

/** The layouts (a wing's `slot`) in which each socket exists: 1 lies in the middle, the others in pairs beside it. */
const layoutsOfSockets = ['135', '2345', '2345', '45', '45'];

/** The numbers of the sockets that wings have. */
export const socketsOf = (slot: number): number[] =>
  layoutsOfSockets.flatMap((layouts, at) => (layouts.includes(String(slot)) ? at + 1 : []));

/** Price of the next summon after `used` summons. The last price of the list stays. */
export const summonPrice = (prices: string, used: number): Pair =>
  toPairList(prices)
    .slice(0, used + 1)
    .at(-1) ?? { k: 0, v: 0 };

export const mostAppraised = 10;
