import { assign } from '#engine/assign.ts';
import { classNamed } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import { device } from '#engine/device/device.ts';
import { afterimage } from '#engine/display/Afterimage.ts';
import type { Part } from '#engine/display/Part.ts';
import { type Stage, stage } from '#engine/display/Stage.ts';
import { Log } from '#engine/Log.ts';
import { isWording } from '#engine/layout/texts.ts';
import { encryptText } from '#engine/net/xxtea.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { parseMarkup } from '#engine/text/markup.ts';
import type { TextRun } from '#engine/text/TextRun.ts';
import {
  type Account,
  type AccountData,
  type ChannelLogin,
  type LoginResult,
  type RoleRecord,
  readAccount,
} from './account/accountData.ts';
import { HTTP1, type Reply, type ReplyListener } from './account/HTTP1.ts';
import { productIdFor } from './account/productId.ts';
import type { ServerRecord } from './account/ServerRecord.ts';
import { splitMuilt } from './account/splitMuilt.ts';
import { addBackground, bringBackgroundBack, putBackgroundAway } from './backgrounds.ts';
import { client } from './client.ts';
import { fillText } from './fillText.ts';
import { fitStage } from './fitStage.ts';
import type { GameCfg } from './gameCfg.ts';
import { generateUUID } from './generateUUID.ts';
import { FunctionID } from './platform/FunctionID.ts';
import { RecordConst } from './platform/RecordConst.ts';
import { createSkeleton, removeSkeleton } from './skeletons.ts';
import { LoginViewIds } from './views/LoginViewIds.ts';

const { qqTop } = globalThis;

/** Milliseconds after which a channel that has not answered its login may never do so. */
const patience = 8000;

type BootView = Part & { onResize?(): void };

/** What the whole start shares. The game's own services take its place once the player's data is there, save for logins. */
export class LoginUtil {
  static gameCfg: GameCfg;
  /** The boot's entry while it is on the stage. */
  static LoginMain: Part | undefined;
  /** The game's root, once the player has entered a server. */
  static GameMain: Part | undefined;
  static accountData: AccountData | undefined;
  /** The game was started from its pinned entry in the QQ channel. */
  static readonly qqTop = qqTop;
  /** The player came back from the game to choose a server: then none is entered by itself. */
  static isReset = false;

  static generateUUID = generateUUID;

  // ---- stage ----

  static _stage: Stage = stage;
  static designWidth = 640;
  static designHeight = 1138;
  static resizeCallback: (() => void) | undefined;
  /** In a browser on a desktop screens keep the width of their design. */
  static isOverIpa = false;
  static fullDlgWidth = 640;

  static getStage = (): Stage => LoginUtil._stage;
  static getStageWidth = (): number => LoginUtil._stage.width;
  static getStageHeight = (): number => LoginUtil._stage.height;
  static getFullDlgWidth = (): number => (LoginUtil.isOverIpa ? LoginUtil.fullDlgWidth : LoginUtil._stage.width);
  static isFullScreen = (): boolean => device.isWebPage && !device.isMobile;

  static startFullscreenAdaptation(on: Stage, width: number, height: number, resizeCallback?: () => void): void {
    assign(LoginUtil, { _stage: on, designWidth: width, designHeight: height, resizeCallback });
    on.on('windowResize', LoginUtil.stageOnResize);
    LoginUtil.stageOnResize();
  }

  static stageOnResize(): void {
    const { _stage, designWidth, designHeight } = LoginUtil;
    LoginUtil.isOverIpa = LoginUtil.isFullScreen();
    LoginUtil.fullDlgWidth = designWidth;
    const design = { width: designWidth, height: designHeight };
    const { scaleMode, width, height } = fitStage(design, _stage.windowSize, LoginUtil.isOverIpa);
    _stage.scaleMode = scaleMode;
    _stage.setContentSize(width, height);
    LoginUtil.resizeCallback?.();
    for (const view of Object.values(LoginUtil.loginUis)) view?.onResize?.();
  }

  // ---- texts ----

  /** What may be needed before "start.json" has brought all texts. */
  static start_i18: Readonly<Record<string, string>> = { 6: 'Failed! Please click anywhere to try again...' };

  static loadStartJson(): void {
    const texts = resources.get<{ i18: Record<string, string> }>('start_json')?.i18;
    if (!texts) throw new Error('"start.json" holds no texts');
    LoginUtil.start_i18 = texts;
  }

  static tr(id: number | string, ...args: unknown[]): string {
    const text = LoginUtil.start_i18[id] || (isWording(id) && id);
    return text ? fillText(text, args) : `{${id}}`;
  }

  /** Text with markup. Where it comes from the account server, nobody has checked it: then it is shown as it is. */
  static formatTextFlow(markup: string, ...args: unknown[]): readonly TextRun[] {
    const text = fillText(markup, args);
    try {
      return parseMarkup(text);
    } catch (error) {
      Log.warn(String(error));
      return [{ text }];
    }
  }

  static splitMuilt = splitMuilt;

  // ---- views ----

  static readonly loginUis: Record<string, BootView | undefined> = {};

  /** Opens the view on top of all. One that is open under the same name makes room for it. */
  static openView(name: string, ...args: unknown[]): void {
    LoginUtil.closeView(name);
    const View = classNamed(name) as (new (...args: unknown[]) => BootView) | undefined;
    if (!View) throw new Error(`The boot has no view "${name}"`);
    const view = new View(...args);
    LoginUtil.loginUis[name] = view;
    if (name === LoginViewIds.LoginView) bringBackgroundBack();
    LoginUtil._stage.add(view);
    afterimage.begin();
  }

  static closeView(name: string): void {
    const view = LoginUtil.loginUis[name];
    delete LoginUtil.loginUis[name];
    if (view) afterimage.begin();
    view?.destroy();
  }

  /** The game has taken over. */
  static closeLoginViews(): void {
    LoginUtil.LoginMain?.removeFromParent();
    for (const name of Object.values(LoginViewIds)) LoginUtil.closeView(name);
    if (!LoginUtil.isOverIpa) putBackgroundAway();
    // For the page around the client. Some mini-game runtimes know no events.
    globalThis.dispatchEvent?.(new Event('entered'));
  }

  static isViewOpen = (name: string): boolean => name in LoginUtil.loginUis;
  static getOpenView = (name: string): BootView | undefined => LoginUtil.loginUis[name];

  // ---- pictures ----

  static createSkeleton = createSkeleton;
  static removeSkeleton = removeSkeleton;
  static removeFromParent = (part: Part | undefined): void => part?.removeFromParent();
  static isShowLoginHeroSkeleton = (): boolean => !platform.enableFunc(FunctionID.SHOW_OPEN_ANIM_GUANYU);
  static addStageBg = (): void => addBackground('du_bg_kjt_jpg');
  static addStageBg1 = (): void => addBackground('v1_bg_jiazai_jpg');

  // ---- account server ----

  static httpEncryptRequest(url: string, parameters: object, callback?: ReplyListener, caller?: unknown): void {
    const http = new HTTP1();
    http.post(url, http.encrypParams({ ...parameters }), callback, caller);
  }

  static httpNormalRequest(url: string, body: string, callback?: ReplyListener, caller?: unknown): void {
    new HTTP1().post(url, body, callback, caller);
  }

  /** Counts how far players come. */
  static recordData(step: RecordConst): void {
    const { accURL, channel, uuid } = LoginUtil.gameCfg;
    LoginUtil.httpNormalRequest(`${accURL}/action/user/deviceStep`, `cid=${channel}&idfa=${uuid}&step=${step}`);
  }

  // ---- login ----

  /** Counts logins, also those that are only asked for: who played before the last one no longer does. */
  static logins = 0;
  /** The player waits for an account. */
  private static isAwaited = false;
  /** Ends the wait for the channel. */
  private static endWait = () => {};

  /** Logs in to the channel, and from there anew to the account server. Its adapter answers through `loginSDKRes`. */
  static loginSDKReq(): void {
    LoginUtil.recordData(RecordConst.SDK_LOGIN_START);
    LoginUtil.logins++;
    LoginUtil.isAwaited = true;
    LoginUtil.awaitChannel();
    const login = LoginUtil.logins;
    (async () => platform.loginSdk())().catch((error) => {
      Log.error('The channel login failed:', error);
      if (login === LoginUtil.logins) LoginUtil.loginRefused(LoginUtil.tr(6));
    });
  }

  /**
   * Most channels say nothing when the player calls their login off. So after a while a tap asks for another one; an answer
   * that still comes, from a player who took his time, counts as ever.
   */
  private static awaitChannel(): void {
    LoginUtil.endWait();
    if (platform.keepsLoginOpen) return;
    LoginUtil.endWait = clock.after(patience, () => {
      // Who has only tried to log in anew plays on, and a tip that already leads back keeps its place.
      if (client.isPlaying?.() || LoginUtil.isViewOpen(LoginViewIds.LoginTip)) return;
      const text = LoginUtil.tr('尚未登录,点击任意地方返回登录');
      LoginUtil.openView(LoginViewIds.LoginTip, text, false, false, LoginUtil.loginSDKReq);
    });
  }

  /** Who plays has logged in by another try, and stays where he is. */
  static loginRefused(reason: string): void {
    LoginUtil.endWait();
    if (LoginUtil.isAwaited || !client.isPlaying?.()) LoginUtil.openView(LoginViewIds.LoginTip, reason, false);
  }

  static loginSDKRes(login: ChannelLogin): void {
    LoginUtil.endWait();
    afterimage.expect();
    // What it says of his login is no longer so.
    if (LoginUtil.isAwaited) LoginUtil.closeView(LoginViewIds.LoginTip);
    LoginUtil.recordData(RecordConst.SDK_LOGIN_RES);
    const { gameId, channel, version, noticeId } = LoginUtil.gameCfg;
    const { uname, uid, timestamp, acc, pwd, tokenid } = login;
    const idfa = platform.idfaGenerate();
    const parameters = {
      uname,
      uid,
      timestamp,
      gameId,
      channel,
      cid: channel,
      version,
      acc,
      pwd,
      tokenid,
      idfa,
      noticeId,
    };
    LoginUtil.loginAccountReq(Object.fromEntries(Object.entries(parameters).filter(([, value]) => value)));
  }

  static loginAccountReq(parameters: object): void {
    if (LoginUtil.isAwaited) platform.showLoading(LoginUtil.tr(5));
    LoginUtil.recordData(RecordConst.ACCOUNT_LOGIN_START);
    const { accURL, loginURI } = LoginUtil.gameCfg;
    LoginUtil.httpEncryptRequest(accURL + loginURI, parameters, LoginUtil.loginAccountRes);
  }

  static loginAccountRes({ s, r }: Reply<LoginResult>): void {
    LoginUtil.recordData(RecordConst.ACCOUNT_LOGIN_RES);
    const account = s === 0 && LoginUtil.fillServerInfo(r && { ...r, channel: LoginUtil.gameCfg.channel });
    if (!account) {
      LoginUtil.loginRefused(s === 0 ? r?.serverNullTip || LoginUtil.tr(7) : LoginUtil.tr(6));
      return;
    }
    const { accountData } = LoginUtil;
    if (!LoginUtil.isAwaited && account.account === accountData?.account) {
      // The channel was asked twice and has answered twice: he stays where he is.
      accountData.token = account.token;
      return;
    }
    LoginUtil.isAwaited = false;
    LoginUtil.logins++;
    LoginUtil.initData(account);
    if (LoginUtil.GameMain) client.chooseServer?.();
    else LoginUtil.openView(LoginViewIds.LoginView);
  }

  static fillServerInfo = readAccount;

  static initData(account: Account): void {
    LoginUtil.accountData = { ...account, reconnect: false, reconnectNum: 0, reconnectMax: 3 };
  }

  static updatePlServer(servers: readonly ServerRecord[] | undefined): void {
    if (LoginUtil.accountData && servers) LoginUtil.accountData.plserver = servers;
  }

  /** The player's lord on a server. */
  static geMyServerByServerId(id: number | string): RoleRecord | undefined {
    return LoginUtil.accountData?.rl?.find(({ sid }) => String(sid) === String(id));
  }

  static getRechargPid = (list: string): string | undefined => productIdFor(LoginUtil.gameCfg.channel, list);
  static encryptStrToByte = encryptText;
}
