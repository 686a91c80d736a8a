import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce, paidBefore, stagesOf } from './stages.ts';

const paid = (lord: Lord) => paidBefore(lord, redBag) + doneSince(lord, redBag, 'topUp');

export const redBag: EventModule<{ opened: number[] }> = eventModule({
  event: {
    id: ActivityIds.RED_PACKET,
    claims: (lord) => ({
      REDPACKET_REWARD_REQ: stagesOf(lord, 'activity_redbag').map(({ target }) => ({ target: String(target) })),
    }),
    conf: (lord) => ({
      items: Object.fromEntries(stagesOf(lord, 'activity_redbag').map(({ target, rewards }) => [target, rewards])),
    }),
    live: (lord) => ({ rc: paid(lord), ac: lord.of(redBag).opened }),
  },

  state: () => ({ opened: [] }),

  requests: {
    REDPACKET_REWARD_REQ(lord, { target }) {
      const { opened } = lord.of(redBag);
      const envelope = stagesOf(lord, 'activity_redbag').find((each) => String(each.target) === target);
      if (!envelope) return refuse(Reason.unknown);
      claimOnce(opened, envelope.target, paid(lord) >= envelope.target);
      return answer(lord, redBag, { ob: lord.gain(amountsOf(envelope.rewards)) });
    },
  },
});
