import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { DayPayBody } from '#modules/activity/dayPay/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { postRewards } from '../mail/unclaimed.ts';
import { announce, answer, type EventModule, eventModule, isRunning, nameOf } from './events.ts';
import { claimOnce, paidBefore } from './stages.ts';

interface Day {
  day: number;
  /** What he has topped up on that day, in cents. */
  paid: number;
  claimed: number[];
}

interface Days extends Day {
  /** Days that are over: a payment may still be confirmed that was ordered on one of them. */
  readonly past: Day[];
}

/** In cents; 1 for any top-up, on every channel. */
const targets = [1, 600, 3000, 9800, 19_800, 64_800];
const told = (lord: Lord, target: number) => (target === 1 ? 1 : moneyFor(lord, target));
const rewardOf = (target: number): Amount[] => [
  [Resources.coin, 20 + Math.round(target / 20)],
  [Items.recruitToken, 1 + Math.floor(target / 6000)],
  [Items.heroBook1, 5 + Math.floor(target / 300)],
];
const conf = (lord: Lord): DayPayBody => ({
  rewardConf: Object.fromEntries(
    targets.map((target) => [told(lord, target), rewardOf(target).map(([k, v]) => ({ k, v }))]),
  ),
});

/** What he has topped up on the day, or on the last one of an event that is over. */
const today = (lord: Lord) => lord.of(dayPay).paid;

/** The rewards of a day that is over have gone out by letter, and so do those that follow. */
function postLate(lord: Lord, { paid, claimed }: Day): void {
  const due = targets.filter((target) => target <= paid && !claimed.includes(target));
  claimed.push(...due);
  const things = due.flatMap(rewardOf).map(([k, v]) => ({ k, v }));
  postRewards(lord, nameOf(lord, dayPay.event), things);
}

export const dayPay: EventModule<Days> = eventModule({
  event: {
    id: ActivityIds.DAYPAY_ACT,
    dailyClaims: (lord) => ({ DAYPAY_REQ: targets.map((target) => ({ id: told(lord, target) })) }),
    conf,
    live(lord): DayPayBody {
      const { claimed } = lord.of(dayPay);
      const reached = targets.filter((target) => target <= today(lord));
      return {
        recharge: moneyFor(lord, today(lord)),
        result: Object.fromEntries(reached.map((target) => [told(lord, target), claimed.includes(target) ? 0 : 1])),
      };
    },
  },

  state: (lord) => ({ day: lord.day, paid: paidBefore(lord, dayPay), claimed: [], past: [] }),

  requests: handlers({
    DAYPAY_REQ(lord, { id }) {
      const { claimed } = lord.of(dayPay);
      const target = targets.find((each) => told(lord, each) === id) ?? refuse(Reason.unknown);
      claimOnce(claimed, target, today(lord) >= target);
      return answer(lord, dayPay, { ob: lord.gain(rewardOf(target)) });
    },
  }),

  bought(lord, { price }, day) {
    const present = lord.of(dayPay);
    const paidOn = present.past.find((each) => each.day === day) ?? present;
    if (!isRunning(lord, dayPay)) return [];
    paidOn.paid += price;
    if (paidOn !== present) postLate(lord, paidOn);
    return [];
  },

  /** The rewards are told anew: the client begins with them from the start. */
  newDay(lord) {
    const state = lord.of(dayPay);
    const { day, paid, claimed } = state;
    if (day === lord.day || !isRunning(lord, dayPay)) return;
    state.past.push({ day, paid, claimed });
    assign(state, { day: lord.day, paid: 0, claimed: [] });
    announce<DayPayBody>(lord, dayPay, answer(lord, dayPay, conf(lord)));
  },
});
