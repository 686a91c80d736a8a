import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { DrillUpdate } from './messages.ts';
import { PrewarDrillVo } from './PrewarDrillVo.ts';

export class PrewarDrillModel extends BaseModel {
  /** Absent until it is loaded. */
  dataVo: PrewarDrillVo | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { PrewarDrillView, PrewarDrillDetailView, PrewarDrillSweepView, PrewarDrillBuyView } = ViewConst;
    this.addListenerView(PrewarDrillView, PrewarDrillDetailView, PrewarDrillSweepView, PrewarDrillBuyView);
    this.addListenerView(ViewConst.WarHallView);
  }

  updateDataVo(update: DrillUpdate): void {
    this.dataVo ??= new PrewarDrillVo();
    this.dataVo.updateData(update);
  }
}
