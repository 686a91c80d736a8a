/*
 * Runs a contest over merit, with rewards for reaching stages and for the final place. Stages and
 * ranks are read from the table activity_feat, while the state holds the stages already claimed
 * and the prize. Until the run ends, meritOf counts afresh on each call. The ended hook then
 * stores the result of settle as end, and its score is what stage claims and the ranking see from
 * then on.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { FeatActBody } from '#modules/activity/featAct/messages.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { claimPrize, keepRanking, noPrize, type Prize, rankIn, settle, tiersOf } from './contests.ts';
import { answer, doneSince, type EventModule, eventModule, headStart } from './events.ts';
import { amountsOf, claimOnce, stagesOf } from './stages.ts';

interface Contest extends Prize {
  claimed: number[];
}

const table = 'activity_feat';
const meritOf = (lord: Lord) =>
  lord.of(featAct).end?.score ?? headStart(lord, featAct, 6000, 120_000) + doneSince(lord, featAct, 'merit');

export const featAct: EventModule<Contest> = eventModule({
  event: {
    id: ActivityIds.FEAT_ACT,
    needs: SystemId.world,
    remains: () => true,
    announced: 86_400,
    // MILITARY_STAGE_REQ is listed once per stage, with its target as num, since the handler finds
    // a stage by exactly that number. The rank prize needs no argument.
    claims: (lord) => ({
      MILITARY_STAGE_REQ: stagesOf(lord, table).map(({ target }) => ({ num: target })),
      MILITARY_RANK_REQ: [{}],
    }),
    conf: (lord): FeatActBody => ({
      stages: Object.fromEntries(stagesOf(lord, table).map(({ target, rewards }) => [target, rewards])),
      ranks: tiersOf(lord, table),
    }),
    live(lord): FeatActBody {
      const { claimed, hasPrize, end } = lord.of(featAct);
      return { t: meritOf(lord), s: claimed, r: Number(hasPrize), rank: end?.place ?? 0 };
    },
    ended: (lord) => void assign(lord.of(featAct), { end: settle(lord, RankIds.FeatRank) }),
  },

  state: () => ({ ...noPrize(), claimed: [] }),

  requests: handlers({
    MILITARY_STAGE_REQ(lord, { num }) {
      const { claimed } = lord.of(featAct);
      const stage = stagesOf(lord, table).find(({ target }) => target === num) ?? refuse(Reason.unknown);
      claimOnce(claimed, num, meritOf(lord) >= num);
      return answer(lord, featAct, { ob: lord.gain(amountsOf(stage.rewards)) });
    },

    MILITARY_RANK_REQ(lord) {
      return answer(lord, featAct, { ob: claimPrize(lord, lord.of(featAct), tiersOf(lord, table)) });
    },
  }),
});

// These calls take featAct itself as an argument, so they must stay below its definition. meritOf
// may stand above it because it reads featAct only when called.
rankIn(featAct, RankIds.FeatRank, meritOf);
keepRanking(featAct, RankIds.FeatRank);
