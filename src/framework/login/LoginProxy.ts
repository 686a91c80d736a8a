import type { AccountData } from '#boot/account/accountData.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { RecordConst } from '#boot/platform/RecordConst.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import { App } from '../App.ts';
import { BaseProxy } from '../BaseProxy.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { later } from '../later.ts';
import { modelOf } from '../modelOf.ts';
import type { ServerMessage } from '../net/ServerMessage.ts';
import { SocketConst } from '../net/SocketConst.ts';
import { ofLord } from '../ofLord.ts';
import { recordData } from '../start/recordData.ts';
import type { TimerHandler } from '../time/TimerHandler.ts';
import { DATA_LOADED, LoginConst } from './LoginConst.ts';
import type { LoginController } from './LoginController.ts';

/** What a player who has logged in on another device gets here. */
const elsewhere = { key: '-101', state: 204 };
const saveNick = '/action/user/saveWechatNick';

/** Milliseconds from the loss of a connection to the decision what follows, and to the tip if there is none by then. */
const pause = 800;
const patience = 3800;
/** A server that has not answered the login by then will not do it. */
const loginTime = 15_000;

/** Who invited whom on one channel. */
interface FriendRecord {
  readonly account: string;
  readonly wxNick: string;
  readonly fromAid: string | number;
  readonly imgPath: string;
  readonly top: string | number;
  readonly ver: string | number;
}

/** Of the lord who plays. */
const lordId = () => modelOf(ControllerConst.Avatar)?.avatarInfo?.id;

export class LoginProxy extends BaseProxy<LoginController> {
  @ofLord private accessor reconnHandler: TimerHandler | undefined;
  /** Counts the logins. What belongs to an earlier one no longer matters. */
  attempt = 0;
  /** The account login that another device has taken over. */
  private replaced: AccountData | undefined;
  /** The lord whose order was still without an answer when the connection was lost. */
  private unanswered: number | undefined;

  constructor(controller: LoginController) {
    super(controller);
    this.receiveServerMsg(SocketConst.SOCKET_CLOSE, this.onDisconn);
    this.receiveServerMsg(elsewhere.key, this.roleLoginOut);
  }

  /** Connects in place of any earlier connection, and logs the role in as soon as the way is open. */
  connect(address: string): void {
    this.attempt++;
    App.ProxyUserKey = '';
    // An attempt that never opened a connection still waits for one: it must not log in on this.
    this.removeServerMsg(SocketConst.SOCKET_CONNECT, this.logIn);
    App.TimerManager.doTimer(loginTime, 1, this.tooLate, this);
    try {
      recordData(RecordConst.START_CONNECT_SERVER);
      this.receiveServerMsgOnce(SocketConst.SOCKET_CONNECT, this.logIn);
      App.Socket.connect(address);
    } catch (error) {
      this.fail(error);
    }
  }

  /** The player is about to log in anew: what is still under way here would only disturb him. */
  leave(): void {
    this.attempt++;
    this.removeServerMsg(SocketConst.SOCKET_CONNECT, this.logIn);
    App.TimerManager.removeAll(this);
    this.reconnHandler = undefined;
    // What the last game still counts down must not be told over the login.
    App.readyNotify = false;
    App.Socket.close();
  }

  /** A lost connection is being replaced. When that is done, the player is back in his game. */
  get isReplacing(): boolean {
    return !App.StageUtils.getUIStage().touchChildren;
  }

  /** The player's data is there: he may play, and a connection that is lost from now on has all its tries again. */
  loaded(): void {
    App.StageUtils.getUIStage().touchChildren = true;
    const { accountData } = LoginUtil;
    if (accountData && !this.isReplaced) accountData.reconnectNum = 0;
    if (this.unanswered !== undefined && this.unanswered === lordId()) later.Toast?.showTipsDownToUp(App.tr(3329));
    this.unanswered = undefined;
    App.MessageCenter.dispatch(DATA_LOADED);
  }

  /** The game's screens stay as they are until the next load has ended. */
  suspend(): void {
    App.StageUtils.getUIStage().touchChildren = false;
    App.readyNotify = false;
    App.TimerManager.isLoading = true;
  }

  /** Another device plays on: whatever is asked here is refused. */
  get isReplaced(): boolean {
    return this.replaced !== undefined && this.replaced === LoginUtil.accountData;
  }

  private logIn(): void {
    const { accountData } = LoginUtil;
    if (!accountData) return;
    // It may still say that the server can't be reached, and a tap on it would give up this connection.
    LoginUtil.closeView(LoginViewIds.LoginTip);
    try {
      recordData(RecordConst.CONNECT_SERVER_SUCCESS);
      recordData(RecordConst.PROTOCOL_102_START);
      const { account, token, channel = '', lastServer } = accountData;
      const login = {
        name: account,
        token,
        channel,
        os: platform.getOs(),
        sid: lastServer.id,
        ver: App.gameCfg.version,
      };
      this.requestAlways(
        'ACCOUNT_LOGIN_REQ',
        login,
        ({ key }) => {
          this.answered();
          this._controller.roleLoginRes(key);
        },
        (_state, reply) => {
          this.answered();
          this._controller.roleLoginRefused(reply);
        },
      );
    } catch (error) {
      this.fail(error);
    }
  }

  private answered(): void {
    App.TimerManager.remove(this.tooLate, this);
    recordData(RecordConst.PROTOCOL_102_RES);
  }

  private tooLate(): void {
    App.Socket.close();
    this.fail(new Error('The game server does not answer'));
  }

  private fail(error: unknown): void {
    App.TimerManager.remove(this.tooLate, this);
    recordData(RecordConst.CONNECT_SERVER_FAIL);
    this.applyFunc(LoginConst.ROLE_LOGIN_ERR, error);
  }

  /** Each lost connection has its own decision, unless the player has begun another login by then. */
  private onDisconn(hasOrders = false): void {
    if (hasOrders) this.unanswered = lordId();
    // Until `loaded` the game's screens stand over old or empty models. The boot's views do not lie on this stage.
    App.StageUtils.getUIStage().touchChildren = false;
    App.TimerManager.remove(this.tooLate, this);
    const lost = this.attempt;
    const decide = () => {
      if (this.attempt === lost) this.applyFunc(LoginConst.DO_SOCKET_CLOSE);
      recordData(RecordConst.CONNECT_SERVER_FAIL);
    };
    App.TimerManager.doTimer(pause, 1, decide, decide);
    this.reconnHandler ??= App.TimerManager.doTimer(patience, 1, this.tellLoss, this);
  }

  private tellLoss(): void {
    this.reconnHandler = undefined;
    if (!App.Socket.isConnecting() && platform.enableFunc(FunctionID.SPECIAL6837)) this._controller.showTip(13);
  }

  private roleLoginOut({ head }: ServerMessage): void {
    const { accountData } = LoginUtil;
    if (head.state !== elsewhere.state || !accountData) return;
    // Or both devices would throw each other out without end.
    accountData.reconnectNum = accountData.reconnectMax;
    this.replaced = accountData;
    this._controller.showTip(4);
  }

  wxFriendReq(record: FriendRecord): void {
    this.sendHttpMsg(saveNick, { ...record });
  }
}
