import { LoginUtil } from '#boot/LoginUtil.ts';
import { RecordConst } from '#boot/platform/RecordConst.ts';
import type { LoginView } from '#boot/views/LoginView.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import { Log } from '#engine/Log.ts';
import { App } from '../App.ts';
import { BaseController } from '../BaseController.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { SceneConsts } from '../ids/SceneConsts.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { later } from '../later.ts';
import { controllerOf } from '../modelOf.ts';
import type { ServerMessage } from '../net/ServerMessage.ts';
import { showServerTip } from '../net/showServerTip.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { recordData } from '../start/recordData.ts';
import { LoginConst } from './LoginConst.ts';
import { LoginProxy } from './LoginProxy.ts';
import { serverAddress } from './serverAddress.ts';
import { TimeProxy } from './TimeProxy.ts';

declare module '../Modules.ts' {
  interface Modules {
    [ControllerConst.Login]: LoginController;
  }
}

/** Logs the role in on its game server, and again when the connection is lost. It has no model. */
export class LoginController extends BaseController<undefined> {
  readonly loginProxy = new LoginProxy(this);
  readonly time = new TimeProxy(this);

  constructor() {
    super();
    this.registerFunc(LoginConst.DO_SOCKET_CLOSE, this.disconnect);
    this.registerFunc(LoginConst.ROLE_LOGIN_REQ, this.roleLoginReq);
    this.registerFunc(LoginConst.ROLE_LOGIN_ERR, this.roleLoginErr);
    this.registerFunc(LoginConst.HOME_RES_LOAD, this.loadHomeRes);
    this.registerFunc(LoginConst.RECORD_WX_FRIEND_REQ, this.loginProxy.wxFriendReq, this.loginProxy);
  }

  private roleLoginReq(): void {
    const address = serverAddress();
    if (address) this.loginProxy.connect(address);
  }

  roleLoginRes(key: string): void {
    const { accountData } = LoginUtil;
    if (!accountData) return;
    App.ProxyUserKey = key + accountData.account;
    App.GameMain.sendLoadEvent(LoadEvent.LOGIN_COMPLETE);
  }

  roleLoginRefused(reply: ServerMessage<unknown>): void {
    const { state } = reply.head;
    recordData(RecordConst.PROTOCOL_102_ERROR);
    Log.error(`错误${state}请重新登录。`);
    showServerTip(reply);
    // The toast of the failure passes, or does not show before the game has begun. This window stays, and leads on.
    LoginUtil.openView(LoginViewIds.LoginTip, later.TipsConfig?.getTipContent(state) || LoginUtil.tr(6));
  }

  private roleLoginErr(error: unknown): void {
    Log.error('连接游戏服失败,请检查网络情况。', error);
    this.showTip(13);
  }

  /** Opens the boot's tip. A tap on it begins a new login. */
  showTip(text: number): void {
    LoginUtil.openView(LoginViewIds.LoginTip, LoginUtil.tr(text));
  }

  /** The connection is lost: tries again, or tells the player. */
  private disconnect(): void {
    const { accountData } = LoginUtil;
    if (!accountData) return;
    const isChoosing = App.SceneManager.getCurrScene() === SceneConsts.SELECTSERVER;
    if (!isChoosing) {
      App.ViewManager.close(ViewConst.Maze);
      this.forgetNews();
    }
    if (isChoosing || accountData.reconnectNum >= accountData.reconnectMax) {
      this.showTip(13);
      return;
    }
    accountData.reconnect = true;
    accountData.reconnectNum++;
    Log.warn(`网络连接已断开~,正在为你尝试第${accountData.reconnectNum}次重连...`);
    this.applyFunc(LoginConst.ROLE_LOGIN_REQ);
    LoginUtil.closeView(LoginViewIds.LoginTip);
  }

  /**
   * What the game shows is out of date, though its connection may have lived on: loads all anew, as after a lost one. The
   * player doesn't touch anything until then.
   */
  async refresh(): Promise<void> {
    const { accountData } = LoginUtil;
    const { loginProxy } = this;
    const { attempt } = loginProxy;
    if (!accountData) return;
    loginProxy.suspend();
    // News that have waited say how much time is left, but not since when: they must not reach the new models.
    await this.time.askTime();
    if (loginProxy.attempt !== attempt || loginProxy.isReplaced || !App.Socket.isConnecting()) return;
    // The load would forget an order that the server may still carry out.
    if (App.MessageCenter.awaitsOrder(App.Socket)) {
      App.Socket.lose();
      return;
    }
    accountData.reconnect = true;
    this.forgetNews();
    App.GameMain.sendLoadEvent(LoadEvent.LOGIN_COMPLETE);
  }

  /** What the next load would show a second time. */
  private forgetNews(): void {
    const chat = controllerOf(ControllerConst.Chat);
    const packets = controllerOf(ControllerConst.RedPacket);
    for (const list of [chat?.model?.recordScrollingMsg, chat?.redPackets, packets?.copyData]) {
      if (Array.isArray(list)) list.length = 0;
    }
  }

  /** Resolves when the login screen has loaded what the first scene shows; at once if it is not open. */
  private async loadHomeRes(): Promise<void> {
    const view = LoginUtil.getOpenView(LoginViewIds.LoginView) as LoginView | undefined;
    await view?.homeResource();
  }
}
