import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GearSaleGoodItem } from '../gearSales/GearSaleGoodItem.ts';
import { materialPage } from '../gearSales/materialPage.ts';
import { saleGroup } from '../gearSales/saleGroup.ts';
import { FosterConst } from './FosterConst.ts';

class FosterShopIcon extends GearSaleGoodItem {
  protected request(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.FosterAct, FosterConst.FOSTER_REQ, good);
  }
}

class FosterShopItem extends saleGroup(FosterShopIcon) {}

const groups = () => modelOf(ControllerConst.FosterAct)?.getFosterShopItem() ?? [];

export class FosterMaterialView extends materialPage(FosterShopItem, groups) {}
