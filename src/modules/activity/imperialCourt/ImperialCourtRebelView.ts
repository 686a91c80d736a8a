import { say } from '#common/tips/say.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { RebelView, rebelsOfTheWorld } from '#modules/world/world/popups/RebelView.ts';
import { ImperialCourtConfig } from './ImperialCourtConfig.ts';

/** An outlaw with a bounty on his head. Outlaws of any level can be attacked, until the lord has beaten as many as he may. */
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
