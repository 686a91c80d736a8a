import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addEventPage } from '../activity/pages.ts';
import { MoonCakeActBoxView } from './MoonCakeActBoxView.ts';
import { MoonCakeActConst } from './MoonCakeActConst.ts';
import { MoonCakeActModel } from './MoonCakeActModel.ts';
import { MoonCakeActProxy } from './MoonCakeActProxy.ts';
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
export class MoonCakeActController extends BaseController<MoonCakeActModel> {
  private readonly proxy = new MoonCakeActProxy(this);

  constructor() {
    super();
    this.model = new MoonCakeActModel();
    addEventPage(ViewConst.MoonCakeActView, { MoonCakeActView });
    App.ViewManager.registerAll([[ViewConst.MoonCakeActBoxView, { MoonCakeActBoxView }, LayerManager.UI_Popup]], this);
    this.registerFunc(MoonCakeActConst.CAKE_PURCHASE_REQ, this.proxy.buy);
    this.registerFunc(MoonCakeActConst.CAKE_OPEN_REQ, this.proxy.eat);
    this.registerFunc(MoonCakeActConst.CAKE_MAKE_REQ, this.proxy.make);
    this.registerFunc(MoonCakeActConst.CAKE_GIVE_REQ, this.proxy.give);
    this.registerFunc(MoonCakeActConst.CAKE_RECEIVE_REQ, this.proxy.receive);
  }
}
