/*
 * Sells wares for contribution, each up to a limit per delivery. Personal purchases are counted in
 * the lord's own state and shared ones once for the whole alliance. No timer renews the wares:
 * each count remembers its half day and is emptied when it is next looked at after a newer
 * delivery.
 */
import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { LeagueShopType } from '#modules/league/league/LeagueEnums.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { secondsToMidnight } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { earn, perkOf, Task } from './activity.ts';
import { checkMember, leagueOf } from './membership.ts';
import { perLeague } from './perLeague.ts';

/**
 * Ware id to number bought; a missing id counts as 0.
 */
type Bought = Map<number, number>;
/** What was bought since new wares came, in half days. */
interface Sales {
  since: number;
  bought: Bought;
}

/** The half day in which the present wares came: at midnight, and in an active alliance also at noon. */
function lastDelivery(lord: Lord): number {
  // At noon exactly 43,200 seconds remain, so noon itself already counts as afternoon.
  const isAfternoon = secondsToMidnight(lord.now) <= 43_200;
  // On day 10 this gives 20, and 21 from noon if the perk is above 1; the next midnight gives 22.
  // Numbers of successive days therefore never overlap.
  return 2 * lord.day + Number(isAfternoon && perkOf(lord, 'wares') > 1);
}
const noSales = (lord: Lord): Sales => ({ since: lastDelivery(lord), bought: new Map() });

const shelf = ({ tables }: Lord, type: LeagueShopType): number[] =>
  tables.rows('league_shop').flatMap((row) => (row.type === type ? row.id : []));
const listed = (wares: readonly number[], bought: Bought): Reward[] => wares.map((k) => ({ k, v: bought.get(k) ?? 0 }));

/** What the members have bought of the wares that they share. */
const soldOf = perLeague((_, lord) => noSales(lord));

/** New wares have come since. */
function restock(lord: Lord, sales: Sales): boolean {
  // If the perk is lost in the afternoon, the number falls from 21 to 20; nothing is due then, and
  // the counts stay.
  const isDue = sales.since < lastDelivery(lord);
  if (isDue) assign(sales, noSales(lord));
  return isDue;
}

function sharedBy(lord: Lord): Bought {
  const sold = soldOf(lord);
  // Must precede reading `bought`, because restocking puts a new map in place of the old one.
  restock(lord, sold);
  return sold.bought;
}

/**
 * Only the shared wares are restocked here; the lord's own are renewed in settle.
 */
const shelvesOf = (lord: Lord) => ({
  pab: listed(shelf(lord, LeagueShopType.PERSONAL), lord.of(shop).bought),
  cab: leagueOf(lord) ? listed(shelf(lord, LeagueShopType.LEAGUE), sharedBy(lord)) : [],
});

/** Wares for contribution. */
export const shop: GameModule<Sales> = {
  state: noSales,

  requests: handlers({
    LEAGUE_SHOP_LOAD_REQ: (lord) => ({ ...shelvesOf(lord), lst: 1 }),

    LEAGUE_SHOP_BUY_REQ(lord, { id }) {
      const { league } = checkMember(lord);
      const ware = lord.tables.row('league_shop', id) ?? refuse(Reason.unknown);
      const isShared = ware.type === LeagueShopType.LEAGUE;
      const bought = isShared ? sharedBy(lord) : lord.of(shop).bought;
      const count = bought.get(id) ?? 0;
      // With a limit of 3, counts 0 to 2 pass and the fourth purchase is refused.
      if (count >= ware.limittime) refuse(Reason.soldOut);
      lord.pay([[Resources.contribution, ware.dedicate]]);
      const ob = lord.gain(ware.shopnum);
      bought.set(id, count + 1);
      // Read after the count is raised, so the push shows this purchase. Shared wares are told to
      // the whole alliance, personal ones to the buyer alone.
      const { pab, cab } = shelvesOf(lord);
      if (isShared) league.push('LEAGUE_SHOP_UPDATE_PUSH', { cab });
      else lord.push('LEAGUE_SHOP_UPDATE_PUSH', { pab });
      earn(lord, Task.buy);
      return { ob };
    },
  }),

  settle(lord) {
    // Restocking stands first in the condition so that it also happens for a lord without an
    // alliance, who just isn't told.
    if (restock(lord, lord.of(shop)) && leagueOf(lord))
      lord.push('LEAGUE_SHOP_UPDATE_PUSH', { ...shelvesOf(lord), lst: 1 });
  },
};
