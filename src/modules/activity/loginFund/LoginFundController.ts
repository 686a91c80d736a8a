import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { LoginFundActView } from './LoginFundActView.ts';
import { LoginFundConst } from './LoginFundConst.ts';
import { LoginFundModel } from './LoginFundModel.ts';
import { LoginFundProxy } from './LoginFundProxy.ts';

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
export class LoginFundController extends BaseController<LoginFundModel> {
  private readonly proxy = new LoginFundProxy(this);

  constructor() {
    super();
    this.model = new LoginFundModel();
    addEventPage(ViewConst.LoginFund, { LoginFundActView });
    this.registerFunc(LoginFundConst.REGISTER_BUY_REQ, this.proxy.buy);
    this.registerFunc(LoginFundConst.REGISTER_RECEIVE_AWARD_REQ, this.proxy.claim);
  }
}
