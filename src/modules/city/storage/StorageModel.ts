import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Tells who shows the city's stores that these have changed. The record belongs to the model of the buildings. */
export class StorageModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.HomeHead, ViewConst.StorageView, ViewConst.AvatarDetailView);
  }
}
