import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { SaleConst } from './SaleConst.ts';
import { SaleMianView } from './SaleMianView.ts';
import { SaleModel } from './SaleModel.ts';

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
export class SaleController extends eventController(SaleModel, SaleConst, (event) => ({
  SALE_ACT_BUY_REQ: (id) => event.act('SALE_ACT_BUY_REQ', { id }),
})) {}

addEventPage(ViewConst.Sale, { SaleMianView });
