import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Amount } from '../../core/Tables.ts';
import { type EventModule, eventModule, gainWithNews } from './events.ts';

/** Products of the top-up screen, from the smallest. */
const tiers = [1, 2, 4, 7];
const bonus: Amount[] = [
  [Items.grandRecruitToken, 5],
  [Items.heroBook3, 5],
  [Items.starStone, 3],
  [Resources.coin, 300],
];

/** The offer for a first purchase. Whoever has everything has made it long ago. */
export const firstGift: EventModule<{ buy: number }> = eventModule({
  event: {
    id: ActivityIds.FIRSTGIFT_ACT,
    conf: () => ({ pids: tiers, rw: bonus.map(([k, v]) => ({ k, v })) }),
    live: (lord) => ({ buy: lord.of(firstGift).buy }),
  },
  state: ({ situation }) => ({ buy: Number(situation === 'rich') }),
  bought(lord, { pid }) {
    const state = lord.of(firstGift);
    if (state.buy > 0 || !tiers.includes(Number(pid))) return [];
    state.buy = 1;
    return gainWithNews(lord, firstGift, bonus);
  },
});
