import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { LoginFundActView } from './LoginFundActView.ts';
import { LoginFundConst } from './LoginFundConst.ts';
import { LoginFundModel } from './LoginFundModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LoginFund]: LoginFundController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LoginFund]: LoginFundActView;
  }
}

/** Pays on each day on which the lord comes back, once he has bought it. */
export class LoginFundController extends eventController(LoginFundModel, LoginFundConst, (event) => ({
  REGISTER_BUY_REQ: () => event.act('REGISTER_BUY_REQ', {}),
  REGISTER_RECEIVE_AWARD_REQ: (day) => event.act('REGISTER_RECEIVE_AWARD_REQ', { d: day }),
})) {}

addEventPage(ViewConst.LoginFund, { LoginFundActView });
