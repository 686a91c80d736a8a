import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { IntendActConst } from './IntendActConst.ts';
import { IntendActModel } from './IntendActModel.ts';
import { IntendActProxy } from './IntendActProxy.ts';
import { IntendActView } from './IntendActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Intend]: IntendActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.IntendAct]: IntendActView;
  }
}

/** Goals of all kinds. */
export class IntendActController extends BaseController<IntendActModel> {
  private readonly proxy = new IntendActProxy(this);

  constructor() {
    super();
    this.model = new IntendActModel();
    addEventPage(ViewConst.IntendAct, { IntendActView });
    this.registerFunc(IntendActConst.INTEND_REQ, this.proxy.claim);
  }
}
