import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { ArcheryActConst } from './ArcheryActConst.ts';
import { ArcheryActModel } from './ArcheryActModel.ts';
import { ArcheryActProxy } from './ArcheryActProxy.ts';
import { ArcheryActView } from './ArcheryActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ArcheryAct]: ArcheryActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArcheryAct]: ArcheryActView;
  }
}

/** Shooting at targets, each with prizes of its own. */
export class ArcheryActController extends BaseController<ArcheryActModel> {
  private readonly proxy = new ArcheryActProxy(this);

  constructor() {
    super();
    this.model = new ArcheryActModel();
    addEventPage(ViewConst.ArcheryAct, { ArcheryActView });
    this.registerFunc(ArcheryActConst.SHOOT_REQ, this.proxy.shoot);
    this.registerFunc(ArcheryActConst.SHOOT_COUNT_REQ, this.proxy.claim);
    this.registerFunc(ArcheryActConst.SHOOT_SIGN_REQ, this.proxy.openBox);
  }
}
