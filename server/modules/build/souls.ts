import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import { loseExcess } from '../../core/limits.ts';
import { refill } from '../../core/refill.ts';
import { checkCount } from '../../core/refuse.ts';
import { levelOf } from './city.ts';

const { coin, soulPearl } = Resources;
const fiveMinutes = 300;

/** Soul pearls, which bring fallen heroes back. */
export const souls: GameModule = {
  requests: handlers({
    BUILD_SOUL_REQ: (lord) => lord.tell('hz', 'hcd'),
    BUILD_BUYSOUL_REQ(lord, { times }) {
      checkCount(times);
      lord.pay([[coin, lord.tables.setting('build_init', 'relivePrice')]], times);
      loseExcess(lord, lord.gain([[soulPearl, lord.tables.setting('build_init', 'buyrelive')]], times), soulPearl);
    },
  }),
  /** With time they come up to what the Infirmary can keep. */
  settle(lord) {
    const most = lord.tables.number('build_data', levelOf(lord, Buildings.infirmary), 'relivenum');
    refill(lord, 'hz', 'hcd', { most, every: fiveMinutes });
  },
};
