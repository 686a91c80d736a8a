/*
 * Sells stamina, orders and prosperity for coins, and lets stamina and orders grow back with time.
 * Stamina and orders have a daily allowance that depends on the VIP level; `dBuy` and `sBuy` on
 * the record count what is used of it and also decide the next price. A new day sets both to 0.
 * Prosperity has no such counter: its price follows from how much is missing.
 */
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { loseExcess } from '../../core/limits.ts';
import { refill } from '../../core/refill.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';

const { coin, stamina, order } = Resources;
const minute = 60;

/** Stamina and orders come back with time, as prosperity does (`city`). Coins bring more of all three. */
export const refills: GameModule = {
  goals: { stamina: 'counted' },

  requests: handlers({
    AVATAR_ENERGY_REFRESH_REQ: (lord) => lord.tell('e', 'ecd'),
    AVATAR_SHAS_REFRESH_REQ: (lord) => lord.tell('shas', 'scd'),
    AVATAR_PROSPERITY_REFRESH_REQ: (lord) => lord.tell('pro', 'pcd'),

    AVATAR_ENERGYBUY_REQ(lord, { times }) {
      const { record, tables } = lord;
      checkTimes(times, tables.number('avatar_vip', record.v, 'buyenemy') - record.dBuy);
      // The price depends on the purchases made before this one, so it has to be worked out before
      // `dBuy` goes up.
      lord.pay([[coin, priceOf(lord, 'powerPrice', record.dBuy, times)]]);
      record.dBuy += times;
      loseExcess(lord, lord.gain([[stamina, tables.setting('avatar_init', 'buyPower')]], times), stamina);
      return lord.tell('e', 'ecd', 'dBuy');
    },
    AVATAR_SHAS_BUY_REQ(lord, { times }) {
      const { record, tables } = lord;
      checkTimes(times, tables.number('avatar_vip', record.v, 'buyorders') - record.sBuy);
      lord.pay([[coin, priceOf(lord, 'ordersPrice', record.sBuy, times)]]);
      record.sBuy += times;
      loseExcess(lord, lord.gain([[order, tables.setting('avatar_init', 'buyOrders')]], times), order);
      return lord.tell('shas', 'scd', 'sBuy');
    },
    AVATAR_PROSPERITY_BUY_REQ(lord, { percent }) {
      const { record, tables } = lord;
      const settings: Record<number, Setting<'build_init'>> = {
        10: 'recoverLittle',
        50: 'recoverHalf',
        100: 'recoverPro',
      };
      const perCoin = settings[percent] ?? refuse(Reason.unknown);
      const missing = record.pm - record.pro;
      if (missing <= 0) refuse(Reason.alreadyDone);
      const isBurning = record.pro / record.pm < tables.setting('world_init', 'firePercent');
      // With 400 of 1000 prosperity, 50 percent restores 300 of the missing 600. At 7 points for a
      // coin that costs 43, rounded up, or 86 while the city burns, as doubling comes after
      // rounding. The lord then has 700.
      const price = Math.ceil(((percent / 100) * missing) / tables.setting('build_init', perCoin));
      lord.pay([[coin, price * (isBurning ? 2 : 1)]]);
      // Rounding up could pass the maximum, hence the cap.
      record.pro = Math.min(record.pm, Math.ceil(record.pro + (percent / 100) * missing));
      return lord.tell('pro', 'pcd');
    },
  }),

  settle(lord) {
    const { record, tables } = lord;
    refill(lord, 'e', 'ecd', { most: record.em, every: 6 * minute });
    refill(lord, 'shas', 'scd', { most: tables.setting('avatar_init', 'ordersMax'), every: 10 * minute });
  },

  // The allowance is whole again, and prices start from the first of their list.
  newDay({ record }) {
    record.dBuy = 0;
    record.sBuy = 0;
  },
};

function checkTimes(times: number, left: number): void {
  // The comparison below has nothing against zero or negative numbers, so the count itself is
  // checked first.
  checkCount(times);
  if (times > left) refuse(Reason.noTriesLeft);
}

/** Each purchase of a day has its price; the last price stays. */
function priceOf(lord: Lord, setting: Setting<'avatar_init'>, bought: number, times: number): number {
  // With prices 10,20,50, one purchase made and three wanted, the sum is 20 + 50 + 50 = 120.
  const prices = lord.tables.text('avatar_init', setting, 'value').split(',').map(Number);
  const of = (purchase: number) => prices[Math.min(purchase, prices.length - 1)] ?? 0;
  return Array.from({ length: times }, (_, i) => of(bought + i)).reduce((sum, price) => sum + price, 0);
}
