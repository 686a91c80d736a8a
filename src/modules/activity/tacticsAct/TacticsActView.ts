import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { TimedOfferView } from '../offers/TimedOfferView.ts';
import { TacticsActConst } from './TacticsActConst.ts';

export class TacticsActView extends TimedOfferView {
  protected override _resGroup = 'release_10058';
  protected readonly module = ControllerConst.TacticsAct;
  protected readonly picture = 'v1_bg_zfsj_png';

  protected buy(pack: number): void {
    this.applyFunc(TacticsActConst.TACTICS_REQ, pack);
  }
}
