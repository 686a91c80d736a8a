import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { DailyDiscountActConst } from './DailyDiscountActConst.ts';
import { DailyDiscountActModel } from './DailyDiscountActModel.ts';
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
export class DailyDiscountActController extends eventController(
  DailyDiscountActModel,
  DailyDiscountActConst,
  (event) => ({
    DAILYDISCOUNTUPG_GETAWARD_REQ: () => event.act('DAYGIFTGET_FREEAWARD_REQ', {}),
  }),
) {}

addEventPage(ViewConst.DailyDiscount, { DailyDiscountActView });
