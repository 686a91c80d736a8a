import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ConsumeRotateConst } from './ConsumeRotateConst.ts';
import { ConsumeRotateGetItemView } from './ConsumeRotateGetItemView.ts';
import { ConsumeRotateModel } from './ConsumeRotateModel.ts';
import { ConsumeRotateProxy } from './ConsumeRotateProxy.ts';
import { ConsumeRotateView } from './ConsumeRotateView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ConsumeRotate]: ConsumeRotateController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ConsumeRotate]: ConsumeRotateView;
    [ViewConst.ConsumeRotateGetItem]: ConsumeRotateGetItemView;
  }
}

/** The wheel whose turns come from spending. */
export class ConsumeRotateController extends eventController(
  ConsumeRotateModel,
  ConsumeRotateConst,
  ConsumeRotateProxy,
  (event) => ({
    CONSUMEROTATEACT_LOTTERY_REQ: event.consumerotateactLotteryReq,
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.ConsumeRotateGetItem, { ConsumeRotateGetItemView }, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.ConsumeRotate, { ConsumeRotateView });
