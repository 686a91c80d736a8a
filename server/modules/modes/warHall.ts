import { RankIds } from '#framework/ids/RankIds.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import { leaderIn } from '../chat/rank.ts';
import { rankRow } from '../pvp/arena/ladder.ts';

/** Names who leads the arena and the king's duel, and who has won the last quiz. */
export const warHall: GameModule = {
  requests: handlers({
    BUILD_WARHALL_REQ: (lord) => ({
      af: rankRow(lord, 1).n ?? '',
      kf: leaderIn(lord, RankIds.KingBattle),
      xb: leaderIn(lord, RankIds.CrossAnswerRank),
    }),
  }),
};
