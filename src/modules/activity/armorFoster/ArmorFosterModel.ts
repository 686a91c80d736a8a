import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { groupsOf, type SaleGroup } from '../gearSales/groupsOf.ts';
import { ArmorFosterVo } from './ArmorFosterVo.ts';

export class ArmorFosterModel extends ActivityBaseModel<ArmorFosterVo> {
  constructor() {
    const { ArmorFosterMain, ArmorFosterStrength, ArmorFosterMaterial } = ViewConst;
    super(ActivityIds.ARMORFOSTER, ArmorFosterVo, ArmorFosterMain, ArmorFosterStrength, ArmorFosterMaterial);
  }

  getArmorFosterMaterials(): SaleGroup[] {
    return groupsOf(this.actData?.goods ?? []);
  }
}
