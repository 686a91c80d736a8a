/*
 * Sets up the module of the wheel: its model, its proxy, its page and the popup with the prizes. A
 * spin arrives by its function id and is handled by the proxy, which on the reply either lets the
 * open page turn or opens the popup at once.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { RechargeRotateConst } from './RechargeRotateConst.ts';
import { RechargeRotateGetItemView } from './RechargeRotateGetItemView.ts';
import { RechargeRotateModel } from './RechargeRotateModel.ts';
import { RechargeRotateProxy } from './RechargeRotateProxy.ts';
import { RechargeRotateView } from './RechargeRotateView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RechargeRotate]: RechargeRotateController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RechargeRotate]: RechargeRotateView;
    [ViewConst.RechargeRotateGetItem]: RechargeRotateGetItemView;
  }
}

/** The wheel whose turns come from topping up. */
export class RechargeRotateController extends eventController(
  RechargeRotateModel,
  RechargeRotateConst,
  RechargeRotateProxy,
  (event) => ({
    RECHARGE_ROTATE_REQ: event.rechargeRotateReq,
  }),
) {
  /**
   * The page is added below with `addEventPage`, but the popup is registered here, under its own
   * id and on the popup layer. The proxy opens it by that id, so without this step a spin could
   * not show its prizes.
   */
  constructor() {
    super();
    App.ViewManager.register(
      ViewConst.RechargeRotateGetItem,
      { RechargeRotateGetItemView },
      this,
      LayerManager.UI_Popup,
    );
  }
}

addEventPage(ViewConst.RechargeRotate, { RechargeRotateView });
