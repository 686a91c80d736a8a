import type { GameCfg } from '#boot/gameCfg.ts';
import { type AnyClass, registerClass } from '#engine/classes.ts';
import { isWording, language, type Wording } from '#engine/layout/texts.ts';
import type { ModuleFunction } from './BaseController.ts';
import { ByteArrayMsgByJson } from './net/ByteArrayMsgByJson.ts';
import { Services } from './Services.ts';

/** What the framework needs of the root of the game. */
interface GameMain {
  sendLoadEvent(type: string): void;
}

type Bindings = Readonly<Record<number, readonly ModuleFunction[]>>;

/** The way to every service, to the boot configuration and to the texts. */
export class App extends Services {
  static GameMain: GameMain;
  static gameCfg: GameCfg;

  /** Key of the bodies on the game server's wire; every login sets another. */
  static ProxyUserKey = '';

  /** False while a login loads its data: until then models tell no view of their changes. */
  static readyNotify = false;

  /** All texts by id; the table bundle brings them. */
  static localStrings: Readonly<Record<number | string, string>> = {};

  static readonly GlobalData = {
    /** Key of the encrypted requests to the account server. */
    get EncryptKey(): string {
      return App.gameCfg.encryptKey;
    },
  };

  /** Functions that a class declared with `Ioc.Listener`, by their ids. */
  private static readonly temp = new Map<AnyClass, Record<number, ModuleFunction[]>>();

  static init(main: GameMain): void {
    App.GameMain = main;
    App.gameCfg = globalThis._gameCfg_;
    App.EngineExpandUtils.init();
    App.Http.initServer(App.gameCfg.accURL);
    App.Socket.initServer(new ByteArrayMsgByJson(() => App.ProxyUserKey));
  }

  /**
   * The text of that id, or the translation of that Chinese wording: `App.tr(1018)`, `App.tr('转换成功')`. Each argument takes
   * the place of the first "{0}", "{1}" ... that has its number. The editor shows the wording at each call.
   */
  static tr<Id extends number | string, _Says = Wording<Id>>(id: Id, ...args: unknown[]): string {
    const text = App.localStrings[id] || (isWording(id) && id);
    if (!text) return `{${id}}`;
    // A function, because a text with "$&" in it would mean something to `replace`.
    return args.reduce<string>((filled, value, at) => filled.replace(`{${at}}`, () => String(value)), text);
  }

  static setListener(type: AnyClass, id: number, listener: ModuleFunction): void {
    const bindings = App.temp.get(type) ?? {};
    App.temp.set(type, { ...bindings, [id]: [...(bindings[id] ?? []), listener] });
  }

  static getListeners(type: AnyClass): Bindings {
    return App.temp.get(type) ?? {};
  }
}

language.tr = App.tr;
registerClass('App', App);
