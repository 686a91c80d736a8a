import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import { officesOf } from '../city/offices.ts';
import { allHeroes, heroes, recordOf } from './heroes.ts';

/** The heroes as the client first hears of them, with the offices that they hold. */
export const heroLoad: GameModule = {
  requests: handlers({
    HERO_LOAD_REQ(lord) {
      const roster = lord.of(heroes);
      roster.isLoaded = true;
      return {
        hs: allHeroes(lord).map((hero) => recordOf(lord, hero)),
        ba: [...roster.lineUps.values()],
        ...officesOf(lord),
      };
    },
  }),
};
