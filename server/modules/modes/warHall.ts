import type { GameModule } from '../../core/GameModule.ts';
import { rankRow } from '../pvp/arena/ladder.ts';
import { lastWinner } from '../pvp/duel/duel.ts';

/** Names who leads the arena, and the last winner of the king's duel. */
export const warHall: GameModule = {
  requests: {
    BUILD_WARHALL_REQ: (lord) => ({ af: rankRow(lord, 1).n ?? '', kf: lastWinner(lord.realm).name }),
  },
};
