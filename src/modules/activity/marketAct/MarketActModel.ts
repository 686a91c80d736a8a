import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { PackShopModel } from '../packShops/PackShopModel.ts';
import { MarketActVo } from './MarketActVo.ts';

export class MarketActModel extends PackShopModel<MarketActVo> {
  constructor() {
    super(ActivityIds.MARKET_ACT, MarketActVo, ViewConst.MarketAct);
  }
}
