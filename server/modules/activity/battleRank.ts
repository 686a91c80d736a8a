/*
 * Ranks lords by their campaign stars and pays a prize for the place once the event is over. When
 * it ends, the result of settle goes into `end`; from then on the score and the rank shown go by
 * this and no longer by the campaign.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { BattleRankBody } from '#modules/activity/battleRank/messages.ts';
import { handlers } from '../../core/handlers.ts';
import { rankScores } from '../chat/rank.ts';
import { campaign } from '../modes/campaign/campaign.ts';
import { claimPrize, keepRanking, noPrize, type Prize, settle, tiersOf } from './contests.ts';
import { answer, type EventModule, eventModule } from './events.ts';

const table = 'activity_dragonrank';

/** Who has the most stars in the campaign. */
export const battleRank: EventModule<Prize> = eventModule({
  event: {
    id: ActivityIds.BATTLE_RANK,
    remains: () => true,
    claims: () => ({ DRAGON_RANK_REQ: [{}] }),
    conf: (lord): BattleRankBody => ({ ranks: tiersOf(lord, table) }),
    live(lord): BattleRankBody {
      const { hasPrize, end } = lord.of(battleRank);
      // The rank is 0 as long as `end` is not set.
      return { r: Number(hasPrize), rank: end?.place ?? 0 };
    },
    ended: (lord) => void assign(lord.of(battleRank), { end: settle(lord, RankIds.BattleRank) }),
  },

  state: noPrize,

  requests: handlers({
    DRAGON_RANK_REQ(lord) {
      return answer(lord, battleRank, { ob: claimPrize(lord, lord.of(battleRank), tiersOf(lord, table)) });
    },
  }),
});

// With `??` a settled score of 0 stays 0, and stars won after the end don't count.
rankScores[RankIds.BattleRank] = (lord) => lord.of(battleRank).end?.score ?? lord.of(campaign).stars;
keepRanking(battleRank, RankIds.BattleRank);
