import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Amount } from '../../core/Tables.ts';
import { type EventModule, eventModule, gainWithNews, isRunning } from './events.ts';

/** Products of the top-up screen, from the smallest. */
const tiers = [1, 2, 4, 7];
const bonus: Amount[] = [
  [Items.grandRecruitToken, 5],
  [Items.heroBook3, 5],
  [Items.starStone, 3],
  [Resources.coin, 300],
];

/** Whoever has everything has made it long ago. */
const hasBought = ({ situation, record }: Lord): boolean =>
  situation === 'rich' || record.rs.some(({ k }) => tiers.includes(k));

/** The offer for a first purchase. */
export const firstGift: EventModule<undefined> = eventModule({
  event: {
    id: ActivityIds.FIRSTGIFT_ACT,
    conf: () => ({ pids: tiers, rw: bonus.map(([k, v]) => ({ k, v })) }),
    live: (lord) => ({ buy: Number(hasBought(lord)) }),
  },
  bought: (lord, { pid }) =>
    tiers.includes(Number(pid)) && !hasBought(lord) && isRunning(lord, firstGift)
      ? gainWithNews(lord, firstGift, bonus)
      : [],
});
