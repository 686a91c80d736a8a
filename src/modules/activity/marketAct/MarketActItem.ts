import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { PackShopItem } from '../packShops/PackShopItem.ts';
import { MarketActConst } from './MarketActConst.ts';

export class MarketActItem extends PackShopItem {
  protected override readonly givesFree = false;

  protected override get shop() {
    return modelOf(ControllerConst.MarketAct)?.actData;
  }

  protected request(pack: number): void {
    App.ControllerManager.applyFunc(ControllerConst.MarketAct, MarketActConst.MARKET_RECHARGE_REQ, pack);
  }
}
