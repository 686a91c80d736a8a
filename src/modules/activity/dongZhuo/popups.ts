import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { LimitedBossView } from '#modules/world/world/popups/LimitedBossView.ts';
import { RebelView, rebelsOfTheWorld } from '#modules/world/world/popups/RebelView.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';

/** Dong Zhuo and his men on the map. */

export class DZRebelView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: DongZhuoConfig.getNpc,
    search: SearchCategory.dz_rebel,
    battleType: EmbattleType.DZREBEL,
    isNamed: true as const,
  };
}

export class DongZhuoView extends LimitedBossView {
  protected override readonly rowOf = DongZhuoConfig.getBoss;
}
