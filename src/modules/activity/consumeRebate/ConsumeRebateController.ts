import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { ConsumeRebateConst } from './ConsumeRebateConst.ts';
import { ConsumeRebateModel } from './ConsumeRebateModel.ts';
import { ConsumeRebateProxy } from './ConsumeRebateProxy.ts';
import { ConsumeRebateView } from './ConsumeRebateView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ConsumeRebate]: ConsumeRebateController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ConsumeRebate]: ConsumeRebateView;
  }
}

/** Rewards for what the lord spends while the event runs. */
export class ConsumeRebateController extends BaseController<ConsumeRebateModel> {
  private readonly proxy = new ConsumeRebateProxy(this);

  constructor() {
    super();
    this.model = new ConsumeRebateModel();
    addEventPage(ViewConst.ConsumeRebate, { ConsumeRebateView });
    this.registerFunc(ConsumeRebateConst.CONSUMERETURNACT_GETAWARD_REQ, this.proxy.claim);
  }
}
