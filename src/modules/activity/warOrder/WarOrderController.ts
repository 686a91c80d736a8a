import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { views } from './views.ts';
import { WarOrderConst } from './WarOrderConst.ts';
import { WarOrderMainView } from './WarOrderMainView.ts';
import { WarOrderModel } from './WarOrderModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.WarOrder]: WarOrderController;
  }
}

/** The season pass: quests raise it, and each level has a reward for everybody and one for those who have bought it. */
export class WarOrderController extends eventController(WarOrderModel, WarOrderConst, (event) => ({
  WARORDER_REQ: (lv, type) => event.act('WARORDER_REQ', { lv, type }),
  WARORDER_BUY_REQ: (id) => event.act('WARORDER_BUY_REQ', { id }),
})) {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
  }
}

addEventPage(ViewConst.WarOrderMainView, { WarOrderMainView });
