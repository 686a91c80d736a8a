import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addOffer } from '#framework/view/offers.ts';
import { eventController } from '../activity/eventController.ts';
import './cityCheck.ts';
import { SupplyActConst } from './SupplyActConst.ts';
import { SupplyActModel } from './SupplyActModel.ts';
import { SupplyActView } from './SupplyActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.SupplyAct]: SupplyActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SupplyAct]: SupplyActView;
  }
}

/** Sells supplies at a low price, for a short time. */
export class SupplyActController extends eventController(SupplyActModel, SupplyActConst, (event) => ({
  SUPPLY_REQ: (id) => event.act('SUPPLY_REQ', { id }),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.SupplyAct, { SupplyActView }, this, LayerManager.UI_Popup);
    addOffer(ViewConst.SupplyAct, this);
  }
}
