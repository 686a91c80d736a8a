/*
 * Rewards up to seven days on which the lord tops up enough. `bought` adds up the cents of each
 * day in `paid`, `signedDays` counts the days that reached `money`, and a claim for a day is open
 * once that count is as high as its number. The days needn't follow one another, since only how
 * many there are matters.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { RechargeSignBody } from '#modules/activity/rechargeSign/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { moneyFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule, headStart, isRunning } from './events.ts';
import { claimOnce } from './stages.ts';

interface Signs {
  /** Days that he had signed when he first came. */
  readonly before: number;
  /**
   * Numbers from 1 to 7 of the rewards taken, not days of the calendar as in `paid`.
   */
  claimed: number[];
  /** What he has topped up on each day, in cents. */
  readonly paid: Map<number, number>;
}

const days = [1, 2, 3, 4, 5, 6, 7];
/** What a day takes, in cents. */
const money = 600;
/**
 * Day 3 gives 150 coins, 3 recruit tokens and 2 books, since half of 3 is rounded up; day 4 gives
 * 2 books as well.
 */
const rewardOf = (day: number): Amount[] => [
  [Resources.coin, 50 * day],
  [Items.recruitToken, day],
  [Items.heroBook2, Math.ceil(day / 2)],
];

const paidToday = (lord: Lord) => lord.of(rechargeSign).paid.get(lord.day) ?? 0;

/**
 * With 2 days from before and 600, 300 and 900 cents paid on three days, this gives 4: the day
 * with 300 doesn't count.
 */
function signedDays(lord: Lord): number {
  const { before, paid } = lord.of(rechargeSign);
  return before + [...paid.values()].filter((cents) => cents >= money).length;
}

export const rechargeSign: EventModule<Signs> = eventModule({
  event: {
    id: ActivityIds.RECHARGESIGN_ACT,
    claims: () => ({ RECHARGESIGN_REWARD_REQ: days.map((day) => ({ day })) }),
    conf: (lord): RechargeSignBody => ({
      conf: days.map((day) => ({
        day,
        money: moneyFor(lord, money),
        reward: rewardOf(day).map(([k, v]) => ({ k, v })),
      })),
    }),
    // `day` is how many days are signed, today included as soon as it has reached the amount; `c`
    // is today's sum alone.
    live(lord): RechargeSignBody {
      const today = paidToday(lord);
      const { claimed: aw } = lord.of(rechargeSign);
      return { day: signedDays(lord), c: moneyFor(lord, today), sign: Number(today >= money), aw };
    },
  },

  state: (lord) => ({
    before: headStart(lord, rechargeSign, 2, 3),
    claimed: headStart(lord, rechargeSign, 1, 0) ? [1] : [],
    paid: new Map(),
  }),

  requests: handlers({
    RECHARGESIGN_REWARD_REQ(lord, { day }) {
      const { claimed } = lord.of(rechargeSign);
      if (!days.includes(day)) refuse(Reason.unknown);
      // After three signed days the rewards 1 to 3 are open, in whatever order he takes them.
      claimOnce(claimed, day, day <= signedDays(lord));
      return answer(lord, rechargeSign, { ob: lord.gain(rewardOf(day)) });
    },
  }),

  // Counts for the `day` handed in, which needn't be `lord.day`. Payments of one day add up, so
  // two of 300 cents sign it.
  bought(lord, { price }, day) {
    const { paid } = lord.of(rechargeSign);
    if (isRunning(lord, rechargeSign)) paid.set(day, (paid.get(day) ?? 0) + price);
    return [];
  },
});
