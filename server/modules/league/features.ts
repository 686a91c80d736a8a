import type { GameModule } from '../../core/GameModule.ts';

/** What a member's client loads of the wars of his alliance. They answer lords without one too. */
export const features: GameModule = {
  requests: {
    LEAGUE_LOAD_WARS_REQ: () => ({ wars: [] }),
    LEAGUE_WAR_WIN_REQ() {},
  },
};
