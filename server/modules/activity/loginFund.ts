import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { LoginFundBody } from '#modules/activity/loginFund/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule, giftDaysIn } from './events.ts';
import { claimOnce } from './stages.ts';

interface Fund {
  isBought: boolean;
  claimed: number[];
}

const days = [1, 2, 3, 4, 5, 6, 7];
const price = { k: Resources.coin, v: 500 };
const rewardOf = (day: number): Amount[] => [
  [Resources.coin, 150 + 50 * day],
  [Items.recruitToken, Math.ceil(day / 2)],
];

export const loginFund: EventModule<Fund> = eventModule({
  event: {
    id: ActivityIds.LOGIN_FUND,
    isPermanent: true,
    whenOver: ['REGISTER_RECEIVE_AWARD_REQ'],
    conf: (): LoginFundBody => ({
      p: price,
      op: { ...price, v: 3 * price.v },
      r: Object.fromEntries(days.map((day) => [day, rewardOf(day).map(([k, v]) => ({ k, v }))])),
    }),
    live(lord): LoginFundBody {
      const { isBought: b, claimed: rrds } = lord.of(loginFund);
      return { b, ds: giftDaysIn(lord, loginFund), rrds, all: Number(rrds.length === days.length) };
    },
  },

  state: () => ({ isBought: false, claimed: [] }),

  requests: handlers({
    REGISTER_BUY_REQ(lord) {
      const fund = lord.of(loginFund);
      if (fund.isBought) refuse(Reason.alreadyDone);
      lord.pay([[price.k, price.v]]);
      fund.isBought = true;
      return answer(lord, loginFund, {});
    },

    REGISTER_RECEIVE_AWARD_REQ(lord, { d }) {
      const fund = lord.of(loginFund);
      if (!days.includes(d)) refuse(Reason.unknown);
      claimOnce(fund.claimed, d, fund.isBought && d <= giftDaysIn(lord, loginFund));
      return answer(lord, loginFund, { ob: lord.gain(rewardOf(d)) });
    },
  }),
});
