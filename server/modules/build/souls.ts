import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { refill } from '../../core/refill.ts';
import { checkCount } from '../../core/refuse.ts';

const fiveMinutes = 300;

/** Soul pearls, which bring fallen heroes back. */
export const souls: GameModule = {
  requests: {
    BUILD_SOUL_REQ: (lord) => lord.tell('hz', 'hcd'),
    BUILD_BUYSOUL_REQ(lord, { times }) {
      checkCount(times);
      lord.pay([[Resources.coin, lord.tables.setting('build_init', 'relivePrice')]], times);
      lord.gain([[Resources.soulPearl, lord.tables.setting('build_init', 'buyrelive')]], times);
    },
  },
  settle(lord) {
    refill(lord, 'hz', 'hcd', { most: lord.tables.setting('build_init', 'reliveLimit'), every: fiveMinutes });
  },
};
