import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, doneSince, type EventModule, eventModule } from './events.ts';
import { amountsOf, claimOnce, paidBefore, stagesOf } from './stages.ts';

const paid = (lord: Lord) => paidBefore(lord, totalRecharge) + doneSince(lord, totalRecharge, 'topUp');

export const totalRecharge: EventModule<{ claimed: number[] }> = eventModule({
  event: {
    id: ActivityIds.TOTAL_RECHARGE,
    claims: (lord) => ({ ADDRECHARGE_GETREWARD_REQ: stagesOf(lord, 'activity_addrecharge') }),
    conf: (lord) => ({
      confRec: stagesOf(lord, 'activity_addrecharge').map(({ target: k, rewards: v }) => ({ k, v })),
    }),
    live: (lord) => ({ r: paid(lord), hasget: lord.of(totalRecharge).claimed }),
  },

  state: () => ({ claimed: [] }),

  requests: {
    ADDRECHARGE_GETREWARD_REQ(lord, { target }) {
      const { claimed } = lord.of(totalRecharge);
      const stage = stagesOf(lord, 'activity_addrecharge').find((each) => each.target === target);
      if (!stage) return refuse(Reason.unknown);
      claimOnce(claimed, target, paid(lord) >= target);
      return answer(lord, totalRecharge, { ob: lord.gain(amountsOf(stage.rewards)) });
    },
  },
});
