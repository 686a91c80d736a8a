import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { groupsOf, type SaleGroup } from '../gearSales/groupsOf.ts';
import { FeatherFosterVo } from './FeatherFosterVo.ts';

export class FeatherFosterModel extends ActivityBaseModel<FeatherFosterVo> {
  constructor() {
    const { FeatherFosterMain, FeatherFosterStrength, FeatherFosterMaterial } = ViewConst;
    super(ActivityIds.FEATHERFOSTER, FeatherFosterVo, FeatherFosterMain, FeatherFosterStrength, FeatherFosterMaterial);
  }

  getFeatherFosterMaterials(): SaleGroup[] {
    return groupsOf(this.actData?.goods ?? []);
  }
}
