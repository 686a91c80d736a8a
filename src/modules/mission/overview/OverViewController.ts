import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.OverView]: OverViewController;
  }
}

/** The panel of things to do. It has no data of its own. */
export class OverViewController extends BaseController {
  constructor() {
    super();
    this.model = new BaseModel(this);
    App.ViewManager.registerAll(views, this);
  }
}
