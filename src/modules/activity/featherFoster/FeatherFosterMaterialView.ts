import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GearSaleGoodItem } from '../gearSales/GearSaleGoodItem.ts';
import { materialPage } from '../gearSales/materialPage.ts';
import { saleGroup } from '../gearSales/saleGroup.ts';
import { FeatherFosterConst } from './FeatherFosterConst.ts';

class FeatherFosterMaterialItem extends GearSaleGoodItem {
  protected request(good: number): void {
    App.ControllerManager.applyFunc(ControllerConst.FeatherFoster, FeatherFosterConst.WING_BUY_REQ, good);
  }
}

class FeatherFosterMaterialRender extends saleGroup(FeatherFosterMaterialItem) {}

const groups = () => modelOf(ControllerConst.FeatherFoster)?.getFeatherFosterMaterials() ?? [];

export class FeatherFosterMaterialView extends materialPage(FeatherFosterMaterialRender, groups) {}
