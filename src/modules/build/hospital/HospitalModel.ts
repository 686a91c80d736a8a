import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Tells the healing screen and the city's map what the infirmary has heard. Its record belongs to the model of the buildings. */
export class HospitalModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.HospitalView, ViewConst.HomeBase);
  }
}

registerClass('HospitalModel', HospitalModel);
