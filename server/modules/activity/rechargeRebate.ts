/*
 * Gives a gift for a top-up of a certain amount. While the event runs, `bought` notes each payment
 * in cents, and a claim looks for one that matches the gift's amount. Amounts stay in cents in the
 * state and the table, and pass through `moneyFor` only on their way to the client.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { RechargeRebateBody } from '#modules/activity/rechargeRebate/messages.ts';
import { moneyFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule, isRunning } from './events.ts';
import { amountsOf, claimOnce, paidBefore, partsOf } from './stages.ts';

interface Rebate {
  /** Each top-up, in cents. */
  topUps: number[];
  claimed: number[];
}

/**
 * Each part of the text starts with two numbers, the id and the amount in cents; its rewards
 * follow.
 */
const giftsOf = (lord: Lord) =>
  partsOf(lord.tables.text('activity_recharge', 1, 'stages')).map(({ numbers: [id = 0, amount = 0], rewards }) => ({
    id,
    amount,
    rewards,
  }));

export const rechargeRebate: EventModule<Rebate> = eventModule({
  event: {
    id: ActivityIds.RECHARGE_REBATE,
    claims: (lord) => ({ RECHARGERETURNACT_GETAWARD_REQ: giftsOf(lord).map(({ id }) => ({ targe: id })) }),
    conf: (lord): RechargeRebateBody => ({
      conf: giftsOf(lord).map(({ id, amount, rewards }) => ({ k: id, v: { k: moneyFor(lord, amount), v: rewards } })),
    }),
    live(lord): RechargeRebateBody {
      const { topUps, claimed } = lord.of(rechargeRebate);
      return { c: topUps.map((topUp) => moneyFor(lord, topUp)), aw: claimed };
    },
  },

  // What `paidBefore` gives goes in as a single top-up, and only if there is any, so the list
  // never starts with a 0.
  state(lord) {
    const before = paidBefore(lord, rechargeRebate);
    return { topUps: before > 0 ? [before] : [], claimed: [] };
  },

  requests: handlers({
    RECHARGERETURNACT_GETAWARD_REQ(lord, { targe }) {
      const { topUps, claimed } = lord.of(rechargeRebate);
      const gift = giftsOf(lord).find(({ id }) => id === targe);
      if (!gift) return refuse(Reason.unknown);
      // The amount has to be met exactly by one payment: for a gift at 600, neither 1000 nor twice
      // 300 will do.
      claimOnce(claimed, targe, topUps.includes(gift.amount));
      return answer(lord, rechargeRebate, { ob: lord.gain(amountsOf(gift.rewards)) });
    },
  }),

  // Nothing is added to the purchase itself, as the gift waits until he claims it.
  bought(lord, { price }) {
    if (isRunning(lord, rechargeRebate)) lord.of(rechargeRebate).topUps.push(price);
    return [];
  },
});
