import type { Reply } from '#boot/account/HTTP1.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { logInAnew } from '#boot/logInAnew.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { RecordConst } from '#boot/platform/RecordConst.ts';
import { LoginViewIds } from '#boot/views/LoginViewIds.ts';
import { type Cancel, clock } from '#engine/clock.ts';
import { appLife } from '#engine/device/appLife.ts';
import { Log } from '#engine/Log.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { SceneConsts } from '../ids/SceneConsts.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { later } from '../later.ts';
import { modelOf } from '../modelOf.ts';
import type { ServerMessage } from '../net/ServerMessage.ts';
import { showServerTip } from '../net/showServerTip.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { recordData } from '../start/recordData.ts';
import { DATA_LOADED, LoginConst } from './LoginConst.ts';
import type { LoginController } from './LoginController.ts';
import { serverAddress } from './serverAddress.ts';

type State =
  /** Nothing is tried. The player has yet to enter a server, or a notice stands whose tap leads to the login. Next: `entering`. */
  | 'idle'
  /**
   * A try: the connection opens, and the role logs in. Next: `loading`; if the server refuses him `idle`; if the try fails `lost`.
   * On the way to the game a server that keeps silent ends all tries: `idle`.
   */
  | 'entering'
  /** He is let in, and his data is on its way. Next: `playing`; if the server refuses it `idle`; without a connection `lost`. */
  | 'loading'
  /** His data is there. After a long sleep it is too old: `loading` again. Without a connection: `lost`. */
  | 'playing'
  /**
   * The connection has ended. In the game one try follows another, `entering`, from the fourth on below a notice. On the way to it
   * there are three; on the choice of servers there is none. Then the notice is the end: `idle`. While the page is hidden nothing
   * follows, until `tryNow`.
   */
  | 'lost';

/** Milliseconds from the loss of a connection to the decision what follows, and to the notice if there is none by then. */
const pause = 800;
const patience = 3800;
/** A server that has not answered the login by then will not do it. */
const loginTime = 15_000;
/** A try that has no connection by then makes room for one that is likelier to get through. */
const hanging = 5000;

/** Milliseconds between two tries below the notice. It grows after a minute, and differs so that not all devices come at once. */
const restAfter = (trying: number) => Math.min(Math.max(5000, trying / 12), 30_000) * (0.8 + 0.4 * Math.random());

const lordId = () => modelOf(ControllerConst.Avatar)?.avatarInfo?.id;

/**
 * The connection to the game server, from the first login to the last line: its states, and what leads from one to the next.
 * Wherever it is, a login of the account elsewhere makes it `idle`, and so does the player who is about to log in anew.
 */
export class Connection {
  private state: State = 'idle';
  private since = 0;
  private stopTimer: Cancel | undefined;
  /** Until the notice comes. */
  private reconnHandler: Cancel | undefined;
  /** Counts the logins and loads. What belongs to an earlier one no longer matters. */
  private turn = 0;
  /** When the notice came below which the game goes on trying. It counts until his data is there. */
  private noticedAt: number | undefined;
  /** When a try was due that nobody was there to see. */
  private unseenAt: number | undefined;
  /** When he tapped the notice. Absent until the account server has answered: without it nobody can log in anew. */
  private tappedAt: number | undefined;
  /** The lord whose order was still without an answer when the connection was lost. */
  private unanswered: number | undefined;

  constructor(private readonly login: LoginController) {}

  get isPlaying(): boolean {
    return this.state === 'playing';
  }

  /** The server was out of reach for so long that the player was told, and his data is not there yet. */
  get isOutOfReach(): boolean {
    return this.noticedAt !== undefined;
  }

  /** Enters a state, in which something may follow by itself after so many milliseconds. */
  private go(state: State, delay = 0, then?: () => void): void {
    this.stopTimer?.();
    this.stopTimer = then && clock.after(delay, then);
    if (state === 'idle' || state === 'playing') {
      if (this.isOutOfReach) LoginUtil.closeView(LoginViewIds.LoginTip);
      this.noticedAt = undefined;
      this.reconnHandler?.();
      this.reconnHandler = undefined;
    }
    if (state !== 'playing') this.turn++;
    if (state !== 'entering' && state !== 'lost') this.tappedAt = undefined;
    this.state = state;
    this.since = clock.now();
  }

  /** Nothing more is tried: the player reads why, and his tap leads to the login. */
  private end(reason: string): void {
    this.go('idle');
    LoginUtil.openView(LoginViewIds.LoginTip, reason);
  }

  // ---- a try ----

  /** Connects in place of any earlier connection. The role logs in as soon as the way is open. */
  connect(): void {
    const address = serverAddress();
    if (!address) return;
    this.go('entering', loginTime, () => this.tooLate());
    App.ProxyUserKey = '';
    recordData(RecordConst.START_CONNECT_SERVER);
    App.Socket.connect(address);
  }

  opened(): void {
    // A tap on it would give up this connection.
    if (!this.isOutOfReach) LoginUtil.closeView(LoginViewIds.LoginTip);
    recordData(RecordConst.CONNECT_SERVER_SUCCESS);
  }

  roleLoginRes(key: string): void {
    const { accountData } = LoginUtil;
    if (!accountData) return;
    App.ProxyUserKey = key + accountData.account;
    LoginUtil.closeView(LoginViewIds.LoginTip);
    // A lesson only lives on with its connection.
    App.NewGuideManager?.resetGuide();
    this.load();
  }

  roleLoginRefused(reply: ServerMessage): void {
    const { state } = reply.head;
    recordData(RecordConst.PROTOCOL_102_ERROR);
    Log.error(`错误${state}请重新登录。`);
    showServerTip(reply);
    // The toast of the failure passes, or does not show before the game has begun.
    this.end(later.TipsConfig?.getTipContent(state) || LoginUtil.tr(6));
  }

  private tooLate(): void {
    App.Socket.close();
    recordData(RecordConst.CONNECT_SERVER_FAIL);
    this.login.applyFunc(LoginConst.ROLE_LOGIN_ERR, new Error('The game server does not answer'));
  }

  roleLoginErr(error: unknown): void {
    Log.error('连接游戏服失败,请检查网络情况。', error);
    if (this.leadsToLogin) logInAnew();
    else if (App.SceneManager.isInGame) this.tryLater();
    else this.end(LoginUtil.tr(13));
  }

  // ---- the player's data ----

  private load(): void {
    this.go('loading');
    App.GameMain.sendLoadEvent(LoadEvent.LOGIN_COMPLETE);
  }

  /** Runs the load to its end. The load asks whether it is over before that. */
  async follow(load: (isOver: () => boolean) => Promise<void>): Promise<void> {
    const { turn } = this;
    const isOver = () => this.turn !== turn;
    try {
      await load(isOver);
      if (!isOver()) this.loaded();
    } catch (error) {
      if (isOver()) return;
      recordData(RecordConst.PROTOCOL_PRE_LOAD_ERROR);
      Log.error(`加载出错：${error}请重新登陆。`);
      this.go('idle');
      void platform.fireEvent(FireEventType.LOGINERROR);
    }
  }

  /** The player may play, and a connection that is lost from now on has all its tries again. */
  private loaded(): void {
    this.go('playing');
    App.StageUtils.getUIStage().touchChildren = true;
    if (LoginUtil.accountData) LoginUtil.accountData.reconnectNum = 0;
    if (this.unanswered !== undefined && this.unanswered === lordId()) later.Toast?.showTipsDownToUp(App.tr(3329));
    this.unanswered = undefined;
    App.MessageCenter.dispatch(DATA_LOADED);
  }

  /**
   * What the game shows is out of date, though its connection may have lived on: loads all anew, as after a lost one. The
   * player doesn't touch anything until then.
   */
  async reload(): Promise<void> {
    const { accountData } = LoginUtil;
    if (!accountData) return;
    this.go('loading');
    const { turn } = this;
    App.StageUtils.getUIStage().touchChildren = false;
    App.readyNotify = false;
    App.TimerManager.isLoading = true;
    // News that have waited say how much time is left, but not since when: they must not reach the new models.
    await this.login.time.askTime();
    if (this.turn !== turn || !App.Socket.isConnecting()) return;
    // The load would forget an order that the server may still carry out.
    if (App.MessageCenter.awaitsOrder(App.Socket)) {
      App.Socket.lose();
      return;
    }
    accountData.reconnect = true;
    this.load();
  }

  // ---- no connection ----

  /** The connection has ended, or never came about. */
  onDisconn(hasOrders = false): void {
    if (this.state === 'idle') return;
    if (hasOrders) this.unanswered = lordId();
    // Until `loaded` the game's screens stand over old or empty models. The boot's views do not lie on this stage.
    App.StageUtils.getUIStage().touchChildren = false;
    if (this.leadsToLogin) logInAnew();
    else if (this.isOutOfReach) this.tryLater();
    else {
      this.go('lost', pause, () => this.login.applyFunc(LoginConst.DO_SOCKET_CLOSE));
      this.tellSoon();
    }
  }

  /** Decides what follows. While nobody looks at the page nothing does: `tryNow` goes on. */
  disconnect(): void {
    const { accountData } = LoginUtil;
    if (!accountData || !appLife.isActive) return;
    const isChoosing = App.SceneManager.getCurrScene() === SceneConsts.SELECTSERVER;
    if (!isChoosing && accountData.reconnectNum < accountData.reconnectMax) {
      accountData.reconnectNum++;
      Log.warn(`网络连接已断开~,正在为你尝试第${accountData.reconnectNum}次重连...`);
      this.retry();
    } else if (App.SceneManager.isInGame) this.tryLater();
    else this.end(LoginUtil.tr(13));
    recordData(RecordConst.CONNECT_SERVER_FAIL);
  }

  private tryLater(): void {
    this.tell();
    const { noticedAt = clock.now() } = this;
    this.go('lost', restAfter(clock.now() - noticedAt), () => this.retry());
  }

  private retry(): void {
    const { accountData } = LoginUtil;
    if (!appLife.isActive) this.unseenAt = clock.now();
    if (!accountData || !appLife.isActive) return;
    App.ViewManager.close(ViewConst.Maze);
    // A login that has not led into the game yet begins again.
    accountData.reconnect = App.SceneManager.isInGame;
    this.login.applyFunc(LoginConst.ROLE_LOGIN_REQ);
  }

  /** The way may be free again: the player looks, taps the notice, or has a network. A try that is under way is awaited. */
  tryNow(): void {
    const { isInGame } = App.SceneManager;
    if (this.noticedAt !== undefined && this.unseenAt !== undefined) this.noticedAt += clock.now() - this.unseenAt;
    this.unseenAt = undefined;
    const isHanging =
      this.state === 'entering' && !App.Socket.isConnecting() && clock.now() - this.since >= hanging && isInGame;
    if (this.state === 'lost' && !isInGame) this.disconnect();
    else if (this.state === 'lost' || isHanging) {
      this.tellSoon();
      this.retry();
    }
  }

  // ---- the notice ----

  private tellSoon(): void {
    this.reconnHandler ??= clock.after(patience, () => {
      this.reconnHandler = undefined;
      if (!App.Socket.isConnecting() && appLife.isActive && platform.enableFunc(FunctionID.SPECIAL6837)) this.tell();
    });
  }

  /** The server can't be reached. */
  private tell(): void {
    if (!App.SceneManager.isInGame) {
      LoginUtil.openView(LoginViewIds.LoginTip, LoginUtil.tr(13));
      return;
    }
    this.noticedAt ??= clock.now();
    if (!LoginUtil.isViewOpen(LoginViewIds.LoginTip))
      LoginUtil.openView(LoginViewIds.LoginTip, LoginUtil.tr(13), true, false, () => this.tapped());
  }

  /** Tries at once. Only where the account server can be reached, and the game server can't, the player has to log in anew. */
  private tapped(): void {
    // The tap has closed it.
    this.tell();
    const { noticedAt } = this;
    const now = clock.now();
    const { accURL, noticeId: configId } = LoginUtil.gameCfg;
    LoginUtil.httpEncryptRequest(`${accURL}/action/user/getGameConfigStatus`, { configId }, ({ state }: Reply) => {
      if (state !== undefined || this.noticedAt !== noticedAt || this.state === 'loading') return;
      this.tappedAt ??= now;
      this.tryNow();
    });
    this.tryNow();
  }

  /** The try that has failed began after the tap. One that hangs since before it may only have missed that the line is back. */
  private get leadsToLogin(): boolean {
    return this.tappedAt !== undefined && this.since >= this.tappedAt;
  }

  /**
   * The account plays on another device. If this one tried on, they would throw each other out without end. The server may
   * keep the connection open, but refuses all that the game still asks by itself, perhaps since a moment before.
   */
  roleLoginOut(): void {
    if (App.MessageCenter.awaitsOrder(App.Socket)) this.unanswered = lordId();
    this.leave();
    later.Toast?.closeAllTips();
    LoginUtil.openView(LoginViewIds.LoginTip, LoginUtil.tr(4));
  }

  /** Only a login leads on from here: what is still under way would disturb the player. */
  leave(): void {
    this.go('idle');
    // What the last game still counts down must not be told over the login.
    App.readyNotify = false;
    App.Socket.close();
  }
}
