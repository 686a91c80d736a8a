/*
 * Makes the shared pack row work for this shop: `shop` names the record it reads, and `request`
 * sends a pack's number through the shop's controller.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { PackShopItem } from '../packShops/PackShopItem.ts';
import { PayStoreConst } from './PayStoreConst.ts';

export class PayStoreItem extends PackShopItem {
  protected override get shop() {
    return modelOf(ControllerConst.PayStoreAct)?.actData;
  }

  protected request(pack: number): void {
    App.ControllerManager.applyFunc(ControllerConst.PayStoreAct, PayStoreConst.NEW_SALE_REQ, pack);
  }
}
