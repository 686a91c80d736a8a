import { LoginUtil } from '#boot/LoginUtil.ts';
import type { LoginView } from '#boot/views/LoginView.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import { BaseController } from '../BaseController.ts';
import type { ControllerConst } from '../ids/ControllerConst.ts';
import { Connection } from './Connection.ts';
import { LoginConst } from './LoginConst.ts';
import { LoginProxy } from './LoginProxy.ts';
import { TimeProxy } from './TimeProxy.ts';

declare module '../Modules.ts' {
  interface Modules {
    [ControllerConst.Login]: LoginController;
  }
}

/** The login module, of which `Connection` is the heart. It has no model. */
export class LoginController extends BaseController<undefined> {
  readonly connection = new Connection(this);
  readonly loginProxy = new LoginProxy(this);
  readonly time = new TimeProxy(this);

  constructor() {
    super();
    const { connection, loginProxy } = this;
    this.registerFunc(LoginConst.DO_SOCKET_CLOSE, connection.disconnect, connection);
    this.registerFunc(LoginConst.ROLE_LOGIN_REQ, connection.connect, connection);
    this.registerFunc(LoginConst.ROLE_LOGIN_ERR, connection.roleLoginErr, connection);
    this.registerFunc(LoginConst.HOME_RES_LOAD, this.loadHomeRes);
    this.registerFunc(LoginConst.RECORD_WX_FRIEND_REQ, loginProxy.wxFriendReq, loginProxy);
  }

  /** Resolves when the login screen has loaded what the first scene shows; at once if it is not open. */
  private async loadHomeRes(): Promise<void> {
    const view = LoginUtil.getOpenView(LoginViewIds.LoginView) as LoginView | undefined;
    await view?.homeResource();
  }
}
