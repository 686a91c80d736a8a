import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { MorraActMainView } from './MorraActMainView.ts';
import { MorraAnimationView } from './MorraAnimationView.ts';
import { MorraConst } from './MorraConst.ts';
import { MorraModel } from './MorraModel.ts';
import { MorraProxy } from './MorraProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.MorraAct]: MorraController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MorraActMain]: MorraActMainView;
    [ViewConst.MorraAnimation]: MorraAnimationView;
  }
}

/** Stone, scissors and cloth. */
export class MorraController extends eventController(MorraModel, MorraConst, MorraProxy, (event) => ({
  MORRA_DAILY_REQ: event.openBox,
  MORRA_POINT_REQ: event.claim,
  MORRA_GAME_REQ: event.play,
})) {
  constructor() {
    super();
    App.ViewManager.registerAll([[ViewConst.MorraAnimation, { MorraAnimationView }, LayerManager.UI_Popup]], this);
  }
}

addEventPage(ViewConst.MorraActMain, { MorraActMainView });
