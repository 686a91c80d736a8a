import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import './cakes.ts';
import { MoonCakeActBoxView } from './MoonCakeActBoxView.ts';
import { MoonCakeActConst } from './MoonCakeActConst.ts';
import { MoonCakeActModel } from './MoonCakeActModel.ts';
import { MoonCakeActView } from './MoonCakeActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.MoonCakeAct]: MoonCakeActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MoonCakeActView]: MoonCakeActView;
    [ViewConst.MoonCakeActBoxView]: MoonCakeActBoxView;
  }
}

/** Mooncakes are made, eaten and given to friends. */
export class MoonCakeActController extends eventController(MoonCakeActModel, MoonCakeActConst, (event) => ({
  CAKE_PURCHASE_REQ: (i) => event.act('CAKE_PURCHASE_REQ', { i, n: 1 }, 10615),
  CAKE_OPEN_REQ: (i, n) => event.act('CAKE_OPEN_REQ', { i, n }),
  CAKE_MAKE_REQ: (i) => event.act('CAKE_MAKE_REQ', { i }, 20456),
  CAKE_GIVE_REQ: (r, i, n) => event.act('CAKE_GIVE_REQ', { r, i, n }, 20458),
  CAKE_RECEIVE_REQ: (uid) => event.act('CAKE_RECEIVE_REQ', { uid }, 7307),
})) {
  constructor() {
    super();
    App.ViewManager.registerAll([[ViewConst.MoonCakeActBoxView, { MoonCakeActBoxView }, LayerManager.UI_Popup]], this);
  }
}

addEventPage(ViewConst.MoonCakeActView, { MoonCakeActView });
