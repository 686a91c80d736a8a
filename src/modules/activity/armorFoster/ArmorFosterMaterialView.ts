import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GearSaleGoodItem } from '../gearSales/GearSaleGoodItem.ts';
import { materialPage } from '../gearSales/materialPage.ts';
import { saleGroup } from '../gearSales/saleGroup.ts';
import { ArmorFosterConst } from './ArmorFosterConst.ts';

class ArmorFosterMaterialItem extends GearSaleGoodItem {
  protected request(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.ArmorFoster, ArmorFosterConst.ARMORFOSTER_PURCHASE_REQ, good);
  }
}

class ArmorFosterMaterialRender extends saleGroup(ArmorFosterMaterialItem) {}

const groups = () => modelOf(ControllerConst.ArmorFoster)?.getArmorFosterMaterials() ?? [];

export class ArmorFosterMaterialView extends materialPage(ArmorFosterMaterialRender, groups) {}
