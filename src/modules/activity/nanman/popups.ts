import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LimitedBossView } from '#modules/world/world/popups/LimitedBossView.ts';
import { RebelView, rebelsOfTheWorld } from '#modules/world/world/popups/RebelView.ts';
import { NanmanConfig } from './NanmanConfig.ts';

/** The tribes and their chiefs on the map. All of them take a rally. */

export class NMRebelView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: NanmanConfig.getNpc,
    search: SearchCategory.nm_rebel,
    battleType: EmbattleType.NANMANREBEL,
    isRally: true,
    hasTen: false,
    isNamed: true as const,
  };
}

export class NanmanBossView extends LimitedBossView {
  protected override readonly rowOf = NanmanConfig.getBoss;
}
