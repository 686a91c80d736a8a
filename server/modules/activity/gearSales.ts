/*
 * Sells materials for gear in three events that share one way of buying. Each event finds the good
 * that a request names, from a fixed list or from the table activity_wing, and hands it to sell,
 * which checks the limit, takes the price, counts the purchase and gives the thing. The state of
 * each event is simply the number of purchases by the good's id, and live sends it to the client
 * as it is.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { ArmorFosterBody } from '#modules/activity/armorFoster/messages.ts';
import type { FeatherFosterBody } from '#modules/activity/featherFoster/messages.ts';
import type { BookGood, FosterBody } from '#modules/activity/fosterAct/messages.ts';
import type { SaleGood } from '#modules/activity/gearSales/messages.ts';
import { inkStone, universalBookShard } from '#resource/tables/src/ids/gear.ts';
import { chartInk } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule } from './events.ts';

/** Events that sell materials for gear: how often each good was bought. */
type Sold = Record<number, number>;
type Sale = EventModule<Sold>;

const forCoins = (v: number) => ({ k: Resources.coin, v });

/** What is left of the price in tenths, how often, full price, thing and amount. */
type Ware = readonly [tenths: number, num: number, price: number, item: number, amount: number];
/**
 * The id is the position in the list, counted from 1, and purchases are stored under it. Moving a
 * ware or putting one in between would therefore assign existing counts to other goods. The price
 * is the reduced one: 8 tenths of 50 make 40.
 */
const goodsOf = (wares: readonly Ware[]): SaleGood[] =>
  wares.map(([discount, num, price, k, v], at) => ({
    did: at + 1,
    discount,
    disPrice: forCoins((price * discount) / 10),
    reward: { k, v },
    num,
  }));

const forBooks = goodsOf([
  [8, 20, 50, inkStone, 5],
  [8, 20, 100, universalBookShard, 5],
  [7, 10, 200, inkStone, 20],
  [7, 10, 400, universalBookShard, 20],
  [5, 3, 1000, inkStone, 100],
  [5, 3, 2000, universalBookShard, 100],
]);
const forCharts = goodsOf([
  [9, 30, 50, chartInk(1), 10],
  [9, 20, 200, chartInk(2), 8],
  [8, 10, 500, chartInk(3), 4],
  [8, 10, 800, chartInk(2), 32],
  [5, 3, 2500, chartInk(3), 20],
]);

/** Pays for a good and counts it. */
function sell(lord: Lord, sale: Sale, id: number, good: Pick<SaleGood, 'num' | 'disPrice' | 'reward'> | undefined) {
  const sold = lord.of(sale);
  // The callers pass whatever their search found, so an id without a good ends here, before
  // anything is paid.
  if (!good) return refuse(Reason.unknown);
  if ((sold[id] ?? 0) >= good.num) refuse(Reason.soldOut);
  // Payment comes before the count: if pay throws, the purchase neither uses up the limit nor
  // yields the thing.
  lord.pay([[good.disPrice.k, good.disPrice.v]]);
  sold[id] = (sold[id] ?? 0) + 1;
  return answer(lord, sale, { ob: lord.gain([[good.reward.k, good.reward.v]]) });
}

/**
 * Brings a table row into the shape that sell expects. Without a row the result is undefined,
 * which sell refuses as unknown.
 */
function wingGood(lord: Lord, id: number) {
  const row = lord.tables.row('activity_wing', id);
  const pair = (cell: string | number | undefined) => {
    // Only the first pair of a cell is used. If pairs finds none, thing and amount are both 0.
    const [[k, v] = [0, 0]] = pairs(cell);
    return { k, v };
  };
  return row && { num: row.num, disPrice: pair(row.disprice), reward: pair(row.reward) };
}

export const fosterAct: Sale = eventModule({
  event: {
    id: ActivityIds.FOSTER_ACT,
    needs: SystemId.books,
    // The full price is worked back from the reduced one: 40 at 8 tenths gives 50 again. The
    // reward becomes a list here, though sell takes the single thing from forBooks.
    conf: (): FosterBody => ({
      conf: forBooks.map(
        (good): BookGood => ({
          ...good,
          orgPrice: forCoins((good.disPrice.v * 10) / good.discount),
          reward: [good.reward],
        }),
      ),
    }),
    live: (lord): FosterBody => ({ buyCount: lord.of(fosterAct) }),
  },
  state: () => ({}),
  requests: handlers({
    FOSTER_REQ: (lord, { id }) =>
      sell(
        lord,
        fosterAct,
        id,
        forBooks.find(({ did }) => did === id),
      ),
  }),
});

export const featherFoster: Sale = eventModule({
  event: {
    id: ActivityIds.FEATHERFOSTER,
    needs: SystemId.wings,
    live: (lord): FeatherFosterBody => ({ buy: lord.of(featherFoster) }),
  },
  state: () => ({}),
  requests: handlers({ WING_BUY_REQ: (lord, { id }) => sell(lord, featherFoster, id, wingGood(lord, id)) }),
});

export const armorFoster: Sale = eventModule({
  event: {
    id: ActivityIds.ARMORFOSTER,
    needs: SystemId.charts,
    conf(): ArmorFosterBody {
      const c: Record<number, Omit<SaleGood, 'discount'>[]> = {};
      // Groups the goods by discount and drops that field from each, as it is now the key. Goods 1
      // and 2 come under 9, goods 3 and 4 under 8, and good 5 under 5. The ids stay those of the
      // whole list, so a purchase still finds its good.
      for (const { discount, ...good } of forCharts) c[discount] = [...(c[discount] ?? []), good];
      return { c };
    },
    live: (lord): ArmorFosterBody => ({ pts: lord.of(armorFoster) }),
  },
  state: () => ({}),
  requests: handlers({
    ARMORFOSTER_PURCHASE_REQ: (lord, { i }) =>
      sell(
        lord,
        armorFoster,
        i,
        forCharts.find(({ did }) => did === i),
      ),
  }),
});

export const armorDrillAct: EventModule<undefined> = eventModule({
  event: { id: ActivityIds.ARMORDRILL, needs: SystemId.charts },
});
