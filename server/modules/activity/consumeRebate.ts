/*
 * Pays back part of what a lord spends during the event, in stages from the activity_consume
 * table. A claim finds the stage by its target, compares that with the coins counted so far, and
 * grants the stage's rewards. The same total is shown to the client, so the display and the check
 * agree.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { ConsumeRebateBody } from '#modules/activity/consumeRebate/messages.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule, headStart } from './events.ts';
import { amountsOf, claimOnce, stagesOf } from './stages.ts';

interface Rebate {
  /** What he has spent before the event counts for him. */
  earlier: number;
  claimed: number[];
}

/**
 * With 300 from earlier and 250 since the event began, the total is 550, which reaches a target of
 * 500 but not 600.
 */
const spent = (lord: Lord) => lord.of(consumeRebate).earlier + doneSince(lord, consumeRebate, 'coins');

export const consumeRebate: EventModule<Rebate> = eventModule({
  event: {
    id: ActivityIds.CONSUM_REBATE,
    claims: (lord) => ({
      CONSUMERETURNACT_GETAWARD_REQ: stagesOf(lord, 'activity_consume').map(({ target }) => ({ consume: target })),
    }),
    conf: (lord): ConsumeRebateBody => ({
      conf: stagesOf(lord, 'activity_consume').map(({ target: k, rewards: v }) => ({ k, v })),
      cid: lord.tables.number('activity_consume', 1, 'cid'),
    }),
    live: (lord): ConsumeRebateBody => ({ c: spent(lord), aw: lord.of(consumeRebate).claimed }),
  },

  state: (lord) => ({ earlier: headStart(lord, consumeRebate, 300, 3000), claimed: [] }),

  requests: handlers({
    CONSUMERETURNACT_GETAWARD_REQ(lord, { consume }) {
      const { claimed } = lord.of(consumeRebate);
      const stage = stagesOf(lord, 'activity_consume').find(({ target }) => target === consume);
      // Only an exact target from the table names a stage; other numbers are refused before
      // claimed is touched.
      if (!stage) return refuse(Reason.unknown);
      claimOnce(claimed, consume, spent(lord) >= consume);
      return answer(lord, consumeRebate, { ob: lord.gain(amountsOf(stage.rewards)) });
    },
  }),
});
