/*
 * Sells items for coins at the price in `item_base`: an unknown id is refused before the lord
 * pays, and he gains the goods last.
 */
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';

export const example: GameModule = {
  requests: {
    EXAMPLE_BUY_REQ(lord, { id, count }) {
      checkCount(count);
      const { price } = lord.tables.row('item_base', id) ?? refuse(Reason.unknown);
      lord.pay([[Resources.coin, Number(price)]], count);
      return { ob: lord.gain([[id, count]]) };
    },
  },
};
