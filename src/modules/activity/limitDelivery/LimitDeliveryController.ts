import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { LimitDeliveryConst } from './LimitDeliveryConst.ts';
import { LimitDeliveryModel } from './LimitDeliveryModel.ts';
import { LimitDeliveryProxy } from './LimitDeliveryProxy.ts';
import { LimitDeliveryView } from './LimitDeliveryView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LimitDelivery]: LimitDeliveryController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LimitDelivery]: LimitDeliveryView;
  }
}

/** Goals for a few days. */
export class LimitDeliveryController extends BaseController<LimitDeliveryModel> {
  private readonly proxy = new LimitDeliveryProxy(this);

  constructor() {
    super();
    this.model = new LimitDeliveryModel();
    addEventPage(ViewConst.LimitDelivery, { LimitDeliveryView });
    this.registerFunc(LimitDeliveryConst.LIMIT_GIFT_GETAWARD_REQ, this.proxy.claim);
  }
}
