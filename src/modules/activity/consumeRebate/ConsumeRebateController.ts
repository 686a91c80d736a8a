import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ConsumeRebateConst } from './ConsumeRebateConst.ts';
import { ConsumeRebateModel } from './ConsumeRebateModel.ts';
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
export class ConsumeRebateController extends eventController(ConsumeRebateModel, ConsumeRebateConst, (event) => ({
  CONSUMERETURNACT_GETAWARD_REQ: (consume) => event.act('CONSUMERETURNACT_GETAWARD_REQ', { consume }),
})) {}

addEventPage(ViewConst.ConsumeRebate, { ConsumeRebateView });
