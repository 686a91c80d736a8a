import { player } from '../config/tables.ts';
import type { AvatarInfo } from '../messages.ts';

/** How much of what is lost can be restored at once, in percent, with the setting that says how much a coin restores. */
const options = [
  [10, 'recoverLittle'],
  [50, 'recoverHalf'],
  [100, 'recoverPro'],
] as const;

interface Restoring {
  readonly percent: 10 | 50 | 100;
  /** Coins. */
  readonly price: number;
}

/** Prices of restoring the city's prosperity. A city that burns costs twice as much. */
export function restoringPrices({ pro, pm }: Pick<AvatarInfo, 'pro' | 'pm'>): Restoring[] {
  const factor = pro / pm < Number(player.world.firePercent?.value) ? 2 : 1;
  return options.map(([percent, setting]) => {
    const each = Number.parseInt(String(player.city[setting]?.value), 10);
    // The whole numbers first: 0.1 times something is often a little more than it should be.
    return { percent, price: Math.ceil((percent * (pm - pro)) / (100 * each)) * factor };
  });
}
