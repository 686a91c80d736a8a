import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { RechargeSignConst } from './RechargeSignConst.ts';
import { RechargeSignModel } from './RechargeSignModel.ts';
import { RechargeSignProxy } from './RechargeSignProxy.ts';
import { RechargeSignView } from './RechargeSignView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RechargeSign]: RechargeSignController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RechargeSign]: RechargeSignView;
  }
}

/** A reward for each day on which the lord topped up enough. */
export class RechargeSignController extends BaseController<RechargeSignModel> {
  private readonly proxy = new RechargeSignProxy(this);

  constructor() {
    super();
    this.model = new RechargeSignModel();
    addEventPage(ViewConst.RechargeSign, { RechargeSignView });
    this.registerFunc(RechargeSignConst.RECHARGESIGN_REWARD_REQ, this.proxy.claim);
  }
}
