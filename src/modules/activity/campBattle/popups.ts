import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LimitedBossView } from '#modules/world/world/popups/LimitedBossView.ts';
import { RebelView, rebelsOfTheWorld } from '#modules/world/world/popups/RebelView.ts';
import { CampConfig } from './CampConfig.ts';

/** The armies of the three camps on the map. */

export class ThreeCountryView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: CampConfig.getNpc,
    search: SearchCategory.threeCamp,
    battleType: EmbattleType.threeCamp,
  };
}

export class ThreeCountryBossView extends LimitedBossView {
  protected override readonly rowOf = CampConfig.getBossDataById;
}
