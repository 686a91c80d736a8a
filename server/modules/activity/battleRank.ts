import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { rankScores } from '../chat/rank.ts';
import { checkOver, claimPlace, type Standing, settle, tiersOf } from './contests.ts';
import { answer, type EventModule, eventModule } from './events.ts';

const table = 'activity_dragonrank';

/** Who comes furthest in the campaign. */
export const battleRank: EventModule<{ hasPrize: boolean; end: Standing | undefined }> = eventModule({
  event: {
    id: ActivityIds.BATTLE_RANK,
    whenOver: ['DRAGON_RANK_REQ'],
    conf: (lord) => ({ ranks: tiersOf(lord, table) }),
    live(lord) {
      const { hasPrize, end } = lord.of(battleRank);
      return { r: Number(hasPrize), rank: end?.place ?? 0 };
    },
    ended: (lord) => void Object.assign(lord.of(battleRank), { end: settle(lord, RankIds.BattleRank) }),
  },

  state: () => ({ hasPrize: false, end: undefined }),

  requests: {
    DRAGON_RANK_REQ(lord) {
      const state = lord.of(battleRank);
      const { place } = checkOver(state.end);
      if (state.hasPrize) refuse(Reason.alreadyClaimed);
      const ob = claimPlace(lord, tiersOf(lord, table), place);
      state.hasPrize = true;
      return answer(lord, battleRank, { ob });
    },
  },
});

rankScores[RankIds.BattleRank] = (lord) => lord.of(battleRank).end?.score ?? rankScores[RankIds.POINT]?.(lord) ?? 0;
