import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { LoginActConst } from './LoginActConst.ts';
import { LoginActModel } from './LoginActModel.ts';
import { LoginActProxy } from './LoginActProxy.ts';
import { LoginActView } from './LoginActView.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LoginAct]: LoginActController;
  }
}

/** Gifts for the first days on which a lord comes back. */
export class LoginActController extends eventController(LoginActModel, LoginActConst, LoginActProxy, (event) => ({
  LOGIN_ACT_TAKE_REQ: event.take,
})) {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
  }
}

addEventPage(ViewConst.LoginAct, { LoginActView });
