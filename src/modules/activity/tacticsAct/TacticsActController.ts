import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addOffer } from '#framework/view/offers.ts';
import { eventController } from '../activity/eventController.ts';
import { TacticsActConst } from './TacticsActConst.ts';
import { TacticsActModel } from './TacticsActModel.ts';
import { TacticsActView } from './TacticsActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TacticsAct]: TacticsActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TacticsAct]: TacticsActView;
  }
}

/** Sells books for the art of war at a low price, for a short time. */
export class TacticsActController extends eventController(TacticsActModel, TacticsActConst, (event) => ({
  TACTICS_REQ: (id) => event.act('TACTICS_REQ', { id }),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.TacticsAct, { TacticsActView }, this, LayerManager.UI_Popup);
    addOffer(ViewConst.TacticsAct, this);
  }
}
