import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { SaleConst } from './SaleConst.ts';
import { SaleMianView } from './SaleMianView.ts';
import { SaleModel } from './SaleModel.ts';
import { SaleProxy } from './SaleProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Sale]: SaleController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Sale]: SaleMianView;
  }
}

/** Packs for coins, and one that is free. */
export class SaleController extends BaseController<SaleModel> {
  private readonly proxy = new SaleProxy(this);

  constructor() {
    super();
    this.model = new SaleModel();
    addEventPage(ViewConst.Sale, { SaleMianView });
    this.registerFunc(SaleConst.SALE_ACT_BUY_REQ, this.proxy.buy);
  }
}
