import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { PayStoreConst } from './PayStoreConst.ts';
import { PayStoreMainView } from './PayStoreMainView.ts';
import { PayStoreModel } from './PayStoreModel.ts';
import { PayStoreProxy } from './PayStoreProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.PayStoreAct]: PayStoreController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PayStoreAct]: PayStoreMainView;
  }
}

/** Packs for money, and one that is free. */
export class PayStoreController extends BaseController<PayStoreModel> {
  private readonly proxy = new PayStoreProxy(this);

  constructor() {
    super();
    this.model = new PayStoreModel();
    addEventPage(ViewConst.PayStoreAct, { PayStoreMainView });
    this.registerFunc(PayStoreConst.NEW_SALE_REQ, this.proxy.take);
  }
}
