import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CampConfig } from '../CampConfig.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { RebelBossView } from './RebelBossView.ts';

/** A chief in the war of the three camps. A lord may beat only so many. */
export class ThreeCountryBossView extends RebelBossView {
  protected override readonly rowOf = CampConfig.getBossDataById;

  protected override initByViewDotMsg(dot: ViewDotMsg): void {
    const limit = Math.trunc(Number(CampConfig.getInitValue('killLimit')));
    const kills: number = modelOf(ControllerConst.CampBattle)?.actData?.kbn ?? 0;
    this.commonDlg.title = dot.getDotName();
    this.jisha.textFlow = StringUtils.formatTextFlow(App.tr(1418, kills, limit, '0x3d2213'));
    this.atkBtn.enabled = kills < limit;
    super.initByViewDotMsg(dot);
  }
}
