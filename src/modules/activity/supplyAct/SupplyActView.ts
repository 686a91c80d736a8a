import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { TimedOfferView } from '../offers/TimedOfferView.ts';
import { SupplyActConst } from './SupplyActConst.ts';

export class SupplyActView extends TimedOfferView {
  protected override _resGroup = 'release_10057';
  protected readonly module = ControllerConst.SupplyAct;
  protected readonly picture = 'v1_bg_zbbj_png';

  protected buy(pack: number): void {
    this.applyFunc(SupplyActConst.SUPPLY_REQ, pack);
  }
}
