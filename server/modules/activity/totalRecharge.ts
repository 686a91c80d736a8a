/*
 * Rewards a lord for the total he has topped up during the event. Sums are compared and remembered
 * in cents, while the client sees and sends amounts in the lord's own money; `moneyStagesOf` holds
 * both for each stage and so links the two.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { TotalRechargeBody } from '#modules/activity/totalRecharge/messages.ts';
import { moneyFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce, moneyStagesOf, paidBefore } from './stages.ts';

const stages = (lord: Lord) => moneyStagesOf(lord, 'activity_addrecharge');
/**
 * For a first run, what he had paid before he came counts as well.
 */
const paid = (lord: Lord) => paidBefore(lord, totalRecharge) + doneSince(lord, totalRecharge, 'topUp');

export const totalRecharge: EventModule<{ claimed: number[] }> = eventModule({
  event: {
    id: ActivityIds.TOTAL_RECHARGE,
    claims: (lord) => ({ ADDRECHARGE_GETREWARD_REQ: stages(lord) }),
    conf: (lord): TotalRechargeBody => ({
      confRec: stages(lord).map(({ target: k, rewards: v }) => ({ k, v })),
    }),
    live(lord): TotalRechargeBody {
      const { claimed } = lord.of(totalRecharge);
      // Claims are kept in cents and converted on the way out, to match the targets in `conf`.
      return { r: moneyFor(lord, paid(lord)), hasget: claimed.map((cents) => moneyFor(lord, cents)) };
    },
  },

  state: () => ({ claimed: [] }),

  requests: handlers({
    ADDRECHARGE_GETREWARD_REQ(lord, { target }) {
      const { claimed } = lord.of(totalRecharge);
      // The client names a stage by its converted target, so the match is made on that and the
      // check below on cents.
      const stage = stages(lord).find((each) => each.target === target);
      if (!stage) return refuse(Reason.unknown);
      claimOnce(claimed, stage.cents, paid(lord) >= stage.cents);
      return answer(lord, totalRecharge, { ob: lord.gain(amountsOf(stage.rewards)) });
    },
  }),
});
