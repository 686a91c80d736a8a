import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { PackShopItem } from '../packShops/PackShopItem.ts';
import { SaleConst } from './SaleConst.ts';

export class SaleItem extends PackShopItem {
  protected override get shop() {
    return modelOf(ControllerConst.Sale)?.actData;
  }

  protected request(pack: number): void {
    App.ControllerManager.applyFunc(ControllerConst.Sale, SaleConst.SALE_ACT_BUY_REQ, pack);
  }
}
