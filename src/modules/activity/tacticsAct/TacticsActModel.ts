import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { TimedOfferModel } from '../offers/TimedOfferModel.ts';
import { TacticsActVo } from './TacticsActVo.ts';

export class TacticsActModel extends TimedOfferModel<TacticsActVo> {
  constructor() {
    super(ActivityIds.TACTICS, TacticsActVo, ViewConst.TacticsAct);
  }
}
