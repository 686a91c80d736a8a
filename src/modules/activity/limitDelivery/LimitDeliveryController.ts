import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { LimitDeliveryConst } from './LimitDeliveryConst.ts';
import { LimitDeliveryModel } from './LimitDeliveryModel.ts';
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
export class LimitDeliveryController extends eventController(LimitDeliveryModel, LimitDeliveryConst, (event) => ({
  LIMIT_GIFT_GETAWARD_REQ: (taskId) => event.act('LIMIT_GIFT_GETAWARD_REQ', { taskId }),
})) {}

addEventPage(ViewConst.LimitDelivery, { LimitDeliveryView });
