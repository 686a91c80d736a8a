import type { GameModule } from '../../core/GameModule.ts';

/** The lord's place in the world. */
export const world: GameModule = {
  requests: {
    CITY_LOAD_REQ: () => ({ x: 200, y: 190 }),
    WORLD_COLLETPOINTLOAD_REQ: () => ({ cps: [] }),
    WORLD_CITYACTLOAD_REQ: () => ({}),
    WORLD_WINUPDATE_REQ: () => ({}),
  },
};
