/*
 * Turns gold into coins at the rate in the tables, up to a set amount per request, and switches
 * two flags in the lord's record. It keeps no state of its own.
 */
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';

const { coin, gold } = Resources;

/** Gold into coins, and the question before either is spent. */
export const currency: GameModule = {
  requests: handlers({
    AVATAR_CURRENCY_CONVERSION_REQ(lord, { num }) {
      checkCount(num);
      if (num > lord.tables.setting('avatar_init', 'convertMoney')) refuse(Reason.unknown);
      lord.pay([[gold, num]]);
      lord.gain([[coin, num * lord.tables.setting('avatar_init', 'goldExchangeRate')]]);
    },
    AVATAR_CANCEL_TIP_REQ(lord, { type }) {
      const key = type === 1 ? 'gt' : 'gct';
      // An absent flag counts as off, so the first request turns it on.
      lord.record[key] = lord.record[key] ? 0 : 1;
      return lord.tell('gt', 'gct');
    },
  }),
};
