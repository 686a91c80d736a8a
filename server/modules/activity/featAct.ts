import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { rankScores } from '../chat/rank.ts';
import { checkOver, claimPlace, headStart, type Standing, settle, tiersOf } from './contests.ts';
import { answer, doneSince, type EventModule, eventModule } from './events.ts';
import { amountsOf, stagesOf } from './stages.ts';

interface Contest {
  claimed: number[];
  hasPrize: boolean;
  end: Standing | undefined;
}

const table = 'activity_feat';
const meritOf = (lord: Lord) =>
  lord.of(featAct).end?.score ?? headStart(lord, 6000, 120_000) + doneSince(lord, featAct, 'merit');

export const featAct: EventModule<Contest> = eventModule({
  event: {
    id: ActivityIds.FEAT_ACT,
    whenOver: ['MILITARY_STAGE_REQ', 'MILITARY_RANK_REQ'],
    conf: (lord) => ({
      stages: Object.fromEntries(stagesOf(lord, table).map(({ target, rewards }) => [target, rewards])),
      ranks: tiersOf(lord, table),
    }),
    live(lord) {
      const { claimed, hasPrize, end } = lord.of(featAct);
      return { t: meritOf(lord), s: claimed, r: Number(hasPrize), rank: end?.place ?? 0 };
    },
    ended: (lord) => void Object.assign(lord.of(featAct), { end: settle(lord, RankIds.FeatRank) }),
  },

  state: () => ({ claimed: [], hasPrize: false, end: undefined }),

  requests: {
    MILITARY_STAGE_REQ(lord, { num }) {
      const { claimed } = lord.of(featAct);
      const stage = stagesOf(lord, table).find(({ target }) => target === num) ?? refuse(Reason.unknown);
      if (claimed.includes(num)) refuse(Reason.alreadyClaimed);
      if (meritOf(lord) < num) refuse(Reason.notReached);
      claimed.push(num);
      return answer(lord, featAct, { ob: lord.gain(amountsOf(stage.rewards)) });
    },

    MILITARY_RANK_REQ(lord) {
      const state = lord.of(featAct);
      const { place } = checkOver(state.end);
      if (state.hasPrize) refuse(Reason.alreadyClaimed);
      const ob = claimPlace(lord, tiersOf(lord, table), place);
      state.hasPrize = true;
      return answer(lord, featAct, { ob });
    },
  },
});

rankScores[RankIds.FeatRank] = meritOf;
