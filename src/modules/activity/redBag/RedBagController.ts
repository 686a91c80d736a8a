import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { RedBagConst } from './RedBagConst.ts';
import { RedBagModel } from './RedBagModel.ts';
import { RedBagProxy } from './RedBagProxy.ts';
import { RedBagView } from './RedBagView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RedBag]: RedBagController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RedBagView]: RedBagView;
  }
}

/** Red envelopes for what is topped up while the event runs. */
export class RedBagController extends BaseController<RedBagModel> {
  private readonly proxy = new RedBagProxy(this);

  constructor() {
    super();
    this.model = new RedBagModel();
    addEventPage(ViewConst.RedBagView, { RedBagView });
    this.registerFunc(RedBagConst.REDPACKET_REWARD_REQ, this.proxy.claim);
  }
}
