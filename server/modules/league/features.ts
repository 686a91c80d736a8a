import type { GameModule } from '../../core/GameModule.ts';
import { leagueOf } from './membership.ts';

/** What a member's client loads of the features of his alliance. They answer lords without one too. */
export const features: GameModule = {
  requests: {
    LEAGUE_SCIENCE_LOAD_REQ: (lord) => ({
      s: leagueOf(lord)?.stage ?? 0,
      d: lord.tables.setting('league_init', 'donateLimit'),
      gd: 0,
      rcd: 0,
      ss: [],
    }),
    LEAGUE_CHECK_HELP_INFO_REQ: () => ({ h: 0 }),
    LEAGUE_LOAD_REPORT_REQ: () => ({ lr: [], mr: [] }),
    LEAGUE_LOAD_WARS_REQ: () => ({ wars: [] }),
    LEAGUE_WAR_WIN_REQ() {},
    LEAGUE_SHOP_LOAD_REQ: () => ({ pab: [], cab: [] }),
    LOAD_LEAGUE_BASEMSG_REQ: () => ({}),
  },
};
