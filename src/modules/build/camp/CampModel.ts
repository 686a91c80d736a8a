import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Tells the training screen what the barracks have heard. Their records belong to the model of the buildings. */
export class CampModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.CampNew);
  }
}
