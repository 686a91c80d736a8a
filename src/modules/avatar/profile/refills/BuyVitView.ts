import { ItemIds } from '#framework/ids/ItemIds.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import { BuyView, type Refill } from './BuyView.ts';

/** Sells stamina. */
export class BuyVitView extends BuyView {
  protected readonly refill: Refill = {
    item: ItemIds.ENERGY,
    each: 'buyPower',
    limit: 'powerLimit',
    gain: 10203,
    question: 10338,
    request: AvatarConst.AVATAR_ENERGYBUY_REQ,
    left: (model) => model.getLeftBuyVitTime(),
    costOf: AvatarConfig.getBuyVitCost,
  };
}
