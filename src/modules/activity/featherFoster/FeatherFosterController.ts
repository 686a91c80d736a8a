import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { FeatherFosterConst } from './FeatherFosterConst.ts';
import { FeatherFosterMainView } from './FeatherFosterMainView.ts';
import { FeatherFosterModel } from './FeatherFosterModel.ts';
import { FeatherFosterProxy } from './FeatherFosterProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FeatherFoster]: FeatherFosterController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FeatherFosterMain]: FeatherFosterMainView;
  }
}

/** More wings can be summoned, and their materials cost less. */
export class FeatherFosterController extends BaseController<FeatherFosterModel> {
  private readonly proxy = new FeatherFosterProxy(this);

  constructor() {
    super();
    this.model = new FeatherFosterModel();
    addEventPage(ViewConst.FeatherFosterMain, { FeatherFosterMainView });
    this.registerFunc(FeatherFosterConst.WING_BUY_REQ, this.proxy.buy);
  }
}
