import { say } from '#common/tips/say.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ImperialCourtConfig } from '#modules/activity/imperialCourt/ImperialCourtConfig.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { CampConfig } from '../CampConfig.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { RebelView, rebelsOfTheWorld } from './RebelView.ts';

/** The rebel popup for stockades, for the troops of the three camps and for wanted outlaws. */

/** A stockade of rebels, which takes a rally. */
export class CampView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: WorldConfig.getCamp,
    search: SearchCategory.nm_rebel,
    isRally: true,
    hasTen: false,
    isNamed: true as const,
  };
}

/** Troops in the war of the three camps. */
export class ThreeCountryView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: CampConfig.getNpc,
    search: SearchCategory.threeCamp,
    battleType: EmbattleType.threeCamp,
  };
}

/** An outlaw with a bounty on his head. Those of any level can be attacked, but only so many. */
export class ImperialCourtRebelView extends RebelView {
  protected override readonly foe = {
    ...rebelsOfTheWorld,
    rowOf: ImperialCourtConfig.getNpc,
    search: undefined,
    battleType: EmbattleType.imperialCourt,
    hasTen: false,
  };

  protected override attack(): void {
    if (modelOf(ControllerConst.ImperialCourt)?.isAtKillLimit()) say(20264);
    else super.attack();
  }
}
