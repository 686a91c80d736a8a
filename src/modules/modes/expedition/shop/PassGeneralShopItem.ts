/*
 * A row of the expedition's shop; buying its ware sends EXPEDITE_BUY_REQ with the ware's id
 * through the PassKillGeneral controller.
 */
import { OfferItem } from '#common/goods/OfferItem.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PassGeneralConst } from '../PassGeneralConst.ts';

export class PassGeneralShopItem extends OfferItem {
  protected buy(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.PassKillGeneral, PassGeneralConst.EXPEDITE_BUY_REQ, good);
  }
}
