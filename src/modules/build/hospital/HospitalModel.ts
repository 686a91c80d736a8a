import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Tells the healing screen and the city's map what the infirmary has heard. Its record belongs to the model of the buildings. */
export class HospitalModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    for (const view of [ViewConst.HospitalView, ViewConst.HomeBase]) this.addListenerView(view);
  }

  notify(...args: unknown[]): void {
    this.notifyView(this, ...args);
  }
}

registerClass('HospitalModel', HospitalModel);
