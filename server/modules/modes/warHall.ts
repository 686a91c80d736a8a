import type { GameModule } from '../../core/GameModule.ts';

/** Names the last winners of the quiz, the arena and the king's duel. */
export const warHall: GameModule = {
  requests: {
    BUILD_WARHALL_REQ: () => ({ af: 'Guan Ping', kf: 'Lady Mi' }),
  },
};
