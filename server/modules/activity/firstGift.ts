import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { FirstGiftBody } from '#modules/activity/firstGift/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { productFor } from '../../account/channels.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Amount } from '../../core/Tables.ts';
import { isGold } from '../avatar/recharge.ts';
import { type EventModule, eventModule } from './events.ts';

/** Products of the top-up screen that it offers, from the smallest. */
const tiers = [1, 2, 4, 7];
const bonus: Amount[] = [
  [Items.grandRecruitToken, 5],
  [Items.heroBook3, 5],
  [Items.starStone, 3],
  [Resources.coin, 300],
];

/** Whoever has everything has made it long ago. */
const hasBought = ({ situation, record, tables }: Lord): boolean =>
  situation === 'rich' || record.rs.some(({ k }) => isGold(tables.row('recharge_base', k)));

/** The offer for a first purchase. */
export const firstGift: EventModule<undefined> = eventModule({
  event: {
    id: ActivityIds.FIRSTGIFT_ACT,
    conf: (lord): FirstGiftBody => ({
      // As of events without an end: the gift comes on any day, so no countdown hurries him.
      ty: 3,
      pids: tiers.map((tier) => productFor(lord, tier)),
      rw: bonus.map(([k, v]) => ({ k, v })),
    }),
    live: (lord): FirstGiftBody => ({ buy: Number(hasBought(lord)) }),
  },
  /** On any day: who pays between two runs could never have it again. */
  bought: (lord, product) => (isGold(product) && !hasBought(lord) ? lord.gain(bonus) : []),
});
