/*
 * Hands out envelopes for the money a lord has topped up. The sum joins what was paid before with
 * the top-ups done since the run began, and each envelope opens once when the sum reaches its
 * cents. Opened envelopes are kept in cents, and are turned into the lord's own money only when he
 * is told of them.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { RedBagBody } from '#modules/activity/redBag/messages.ts';
import { moneyFor } from '../../account/channels.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce, moneyStagesOf, paidBefore } from './stages.ts';

const envelopes = (lord: Lord) => moneyStagesOf(lord, 'activity_redbag');
const paid = (lord: Lord) => paidBefore(lord, redBag) + doneSince(lord, redBag, 'topUp');

export const redBag: EventModule<{ opened: number[] }> = eventModule({
  event: {
    id: ActivityIds.RED_PACKET,
    // The targets go out as text because the request below compares its target as text.
    claims: (lord) => ({
      REDPACKET_REWARD_REQ: envelopes(lord).map(({ target }) => ({ target: String(target) })),
    }),
    conf: (lord): RedBagBody => ({
      items: Object.fromEntries(envelopes(lord).map(({ target, rewards }) => [target, rewards])),
    }),
    live(lord): RedBagBody {
      const { opened } = lord.of(redBag);
      return { rc: moneyFor(lord, paid(lord)), ac: opened.map((cents) => moneyFor(lord, cents)) };
    },
  },

  state: () => ({ opened: [] }),

  requests: handlers({
    REDPACKET_REWARD_REQ(lord, { target }) {
      const { opened } = lord.of(redBag);
      const envelope = envelopes(lord).find((each) => String(each.target) === target);
      if (!envelope) return refuse(Reason.unknown);
      // The envelope is marked by its cents before anything is gained, so a refusal here leaves
      // the lord without the reward.
      claimOnce(opened, envelope.cents, paid(lord) >= envelope.cents);
      return answer(lord, redBag, { ob: lord.gain(amountsOf(envelope.rewards)) });
    },
  }),
});
