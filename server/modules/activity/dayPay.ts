import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { announce, answer, type EventModule, eventModule, isRunning } from './events.ts';
import { claimOnce, paidBefore } from './stages.ts';

interface Day {
  day: number;
  /** What he has topped up on that day, in cents. */
  paid: number;
  claimed: number[];
}

/** In cents; 1 for any top-up, on every channel. */
const targets = [1, 600, 3000, 9800, 19_800, 64_800];
const told = (lord: Lord, target: number) => (target === 1 ? 1 : moneyFor(lord, target));
const rewardOf = (target: number): Amount[] => [
  [Resources.coin, 20 + Math.round(target / 20)],
  [Items.recruitToken, 1 + Math.floor(target / 6000)],
  [Items.heroBook1, 5 + Math.floor(target / 300)],
];
const conf = (lord: Lord) => ({
  rewardConf: Object.fromEntries(
    targets.map((target) => [told(lord, target), rewardOf(target).map(([k, v]) => ({ k, v }))]),
  ),
});

/** What he has topped up on the day, or on the last one of an event that is over. */
const today = (lord: Lord) => lord.of(dayPay).paid;

export const dayPay: EventModule<Day> = eventModule({
  event: {
    id: ActivityIds.DAYPAY_ACT,
    dailyClaims: (lord) => ({ DAYPAY_REQ: targets.map((target) => ({ id: told(lord, target) })) }),
    conf,
    live(lord) {
      const { claimed } = lord.of(dayPay);
      const reached = targets.filter((target) => target <= today(lord));
      return {
        recharge: moneyFor(lord, today(lord)),
        result: Object.fromEntries(reached.map((target) => [told(lord, target), claimed.includes(target) ? 0 : 1])),
      };
    },
  },

  state: (lord) => ({ day: lord.day, paid: paidBefore(lord, dayPay), claimed: [] }),

  requests: {
    DAYPAY_REQ(lord, { id }) {
      const { claimed } = lord.of(dayPay);
      const target = targets.find((each) => told(lord, each) === id) ?? refuse(Reason.unknown);
      claimOnce(claimed, target, today(lord) >= target);
      return answer(lord, dayPay, { ob: lord.gain(rewardOf(target)) });
    },
  },

  bought(lord, { price }) {
    if (isRunning(lord, dayPay)) lord.of(dayPay).paid += Number(price);
    return [];
  },

  /** The rewards are told anew: the client begins with them from the start. */
  newDay(lord) {
    if (lord.of(dayPay).day === lord.day || !isRunning(lord, dayPay)) return;
    Object.assign(lord.of(dayPay), { day: lord.day, paid: 0, claimed: [] });
    announce(lord, dayPay, answer(lord, dayPay, conf(lord)));
  },
});
