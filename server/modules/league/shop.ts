import type { Reward } from '#framework/net/Messages.ts';
import { LeagueShopType } from '#modules/league/league/LeagueEnums.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { earn, Task } from './activity.ts';
import { checkMember, leagueOf } from './membership.ts';
import { perLeague } from './perLeague.ts';

type Bought = Map<number, number>;

const shelf = ({ tables }: Lord, type: LeagueShopType): number[] =>
  tables.rows('league_shop').flatMap((row) => (Number(row.type) === type ? Number(row.id) : []));
const listed = (wares: readonly number[], bought: Bought): Reward[] => wares.map((k) => ({ k, v: bought.get(k) ?? 0 }));

/** What the members have bought today of the wares that they share. */
const soldOf = perLeague((_, lord) => ({ day: lord.day, bought: new Map() as Bought }));

function sharedBy(lord: Lord): Bought {
  const sold = soldOf(lord);
  if (sold.day !== lord.day) Object.assign(sold, { day: lord.day, bought: new Map() });
  return sold.bought;
}

const shelvesOf = (lord: Lord) => ({
  pab: listed(shelf(lord, LeagueShopType.PERSONAL), lord.of(shop)),
  cab: leagueOf(lord) ? listed(shelf(lord, LeagueShopType.LEAGUE), sharedBy(lord)) : [],
});

/** Wares for contribution. Each lord's purchases, and with them all, begin anew every day. */
export const shop: GameModule<Bought> = {
  state: () => new Map(),

  requests: {
    LEAGUE_SHOP_LOAD_REQ: (lord) => ({ ...shelvesOf(lord), lst: 1 }),

    LEAGUE_SHOP_BUY_REQ(lord, { id }) {
      const { league } = checkMember(lord);
      const ware = lord.tables.row('league_shop', id) ?? refuse(Reason.unknown);
      const isShared = Number(ware.type) === LeagueShopType.LEAGUE;
      const bought = isShared ? sharedBy(lord) : lord.of(shop);
      const count = bought.get(id) ?? 0;
      if (count >= Number(ware.limittime)) refuse(Reason.soldOut);
      lord.pay([[Resources.contribution, Number(ware.dedicate)]]);
      const ob = lord.gain(String(ware.shopnum));
      bought.set(id, count + 1);
      const { pab, cab } = shelvesOf(lord);
      if (isShared) league.push('LEAGUE_SHOP_UPDATE_PUSH', { cab });
      else lord.push('LEAGUE_SHOP_UPDATE_PUSH', { pab });
      earn(lord, Task.buy);
      return { ob };
    },
  },

  newDay(lord) {
    lord.of(shop).clear();
    if (leagueOf(lord)) lord.push('LEAGUE_SHOP_UPDATE_PUSH', { ...shelvesOf(lord), lst: 1 });
  },
};
