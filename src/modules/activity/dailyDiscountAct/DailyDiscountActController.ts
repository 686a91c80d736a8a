import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { DailyDiscountActConst } from './DailyDiscountActConst.ts';
import { DailyDiscountActModel } from './DailyDiscountActModel.ts';
import { DailyDiscountActProxy } from './DailyDiscountActProxy.ts';
import { DailyDiscountActView } from './DailyDiscountActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.DailyDiscountAct]: DailyDiscountActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DailyDiscount]: DailyDiscountActView;
  }
}

/** A free chest and some packs, each once a day. */
export class DailyDiscountActController extends BaseController<DailyDiscountActModel> {
  private readonly proxy = new DailyDiscountActProxy(this);

  constructor() {
    super();
    this.model = new DailyDiscountActModel();
    addEventPage(ViewConst.DailyDiscount, { DailyDiscountActView });
    this.registerFunc(DailyDiscountActConst.DAILYDISCOUNTUPG_GETAWARD_REQ, this.proxy.openChest);
  }
}
