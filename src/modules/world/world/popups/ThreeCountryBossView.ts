import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CampConfig } from '../CampConfig.ts';
import { LimitedBossView } from './LimitedBossView.ts';

/** A chief in the war of the three camps. */
export class ThreeCountryBossView extends LimitedBossView {
  protected override readonly rowOf = CampConfig.getBossDataById;
  protected readonly killText = 1418;
  protected kills = () => modelOf(ControllerConst.CampBattle)?.actData?.kbn;
  protected killLimit = () => CampConfig.getInitValue('killLimit');
}
