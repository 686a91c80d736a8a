import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { RebateConst } from './RebateConst.ts';
import { RebateMainView } from './RebateMainView.ts';
import { RebateModel } from './RebateModel.ts';
import { RebateProxy } from './RebateProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RebateAct]: RebateController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RebateMainView]: RebateMainView;
  }
}

/** Packets that cost gold, and give back more after a while. */
export class RebateController extends BaseController<RebateModel> {
  private readonly proxy = new RebateProxy(this);

  constructor() {
    super();
    this.model = new RebateModel();
    addEventPage(ViewConst.RebateMainView, { RebateMainView });
    this.registerFunc(RebateConst.REBATEACT_BUYPACKET_REQ, this.proxy.buy);
    this.registerFunc(RebateConst.REBATEACT_GETREBATE_REQ, this.proxy.claim);
  }
}
