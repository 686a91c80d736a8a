import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Tells the bars that the player has gone to the city or to the world. It keeps nothing. */
export class HomeModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.Equip, ViewConst.HomeHead, ViewConst.ChatMain);
  }
}
