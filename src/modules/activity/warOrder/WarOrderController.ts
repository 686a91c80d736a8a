import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { views } from './views.ts';
import { WarOrderConst } from './WarOrderConst.ts';
import { WarOrderMainView } from './WarOrderMainView.ts';
import { WarOrderModel } from './WarOrderModel.ts';
import { WarOrderProxy } from './WarOrderProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.WarOrder]: WarOrderController;
  }
}

/** The season pass: quests raise it, and each level has a reward for everybody and one for those who have bought it. */
export class WarOrderController extends BaseController<WarOrderModel> {
  private readonly proxy = new WarOrderProxy(this);

  constructor() {
    super();
    this.model = new WarOrderModel();
    App.ViewManager.registerAll(views, this);
    addEventPage(ViewConst.WarOrderMainView, { WarOrderMainView });
    this.registerFunc(WarOrderConst.WARORDER_REQ, this.proxy.claim);
    this.registerFunc(WarOrderConst.WARORDER_BUY_REQ, this.proxy.buyLevels);
  }
}
