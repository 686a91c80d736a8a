import { readDevice } from '#engine/device/device.ts';
import { copyText } from '#engine/device/page.ts';
import { storage } from '#engine/device/storage.ts';
import type { Part } from '#engine/display/Part.ts';
import { Log } from '#engine/Log.ts';
import type { MakeSound } from '#engine/sound/Sound.ts';
import { client } from '../client.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { LoginViewIds } from '../views/LoginViewIds.ts';
import type { ChannelEvents, EventHandlers } from './ChannelEvents.ts';
import type { FireEventType } from './FireEventType.ts';
import { type FunctionID, offByDefault } from './FunctionID.ts';
import type { LaunchOptions, Order, OrderReply, Platform, SoundPlayer, UserProfile } from './Platform.ts';

const notch = 50;
/** Views that begin below it. */
const lowered = new WeakSet<Part>();

/** Where a channel has no way of its own to tell it, the player would wait for ever before a login that has failed. */
const usual: EventHandlers = {
  loginError: () => LoginUtil.openView(LoginViewIds.LoginTip, LoginUtil.tr(13), false),
};

/** What a channel has of its own. This is how a channel without anything special behaves; each one has a subclass. */
export class PlatformAdapter implements Platform {
  static readonly wx = 'wxgame';
  static readonly qq = 'qqgame';
  static readonly android = 'android';
  static readonly h5 = 'h5';
  static readonly fanti = 'fanti';
  static readonly fanti8264 = 'fanti8264';
  static readonly fantiDebug = 'fantiDebug';
  static readonly debug = 'debug';
  static readonly koreanDebug = 'koreanDebug';
  static readonly ios = 'ios';
  static readonly vasp = 'vasp';
  static readonly meizu = 'meizu';
  static readonly huawei = 'huawei';
  static readonly xiaomi = 'xiaomi';
  static readonly baidu = 'baidu';
  static readonly vivo = 'vivo';
  static readonly oppo = 'oppo';
  static readonly douyin = 'douyin';
  static readonly qqkj = 'qqkj';
  static readonly newwx = 'newwx';
  static readonly englishDebug = 'englishDebug';
  static readonly englishtest = 'englishtest';
  static readonly english = 'english';
  static readonly instantGame = 'instantGame';
  static readonly iosweiduan = 'iosweiduan';
  static readonly englishyk = 'englishyk';
  static readonly englishferro = 'englishferro';

  static readonly SYS_ANDROID = 1;
  static readonly SYS_IOS = 2;

  /** The channel's user record, if its adapter keeps it. */
  sdkuser: { readonly uid?: number | string; readonly uname?: string } | undefined;
  /** Laid over the screen by the channel's runtime. Who asked for it destroys it. */
  authButton: { destroy(): void } | undefined;
  /** Features that are off. One that was added twice is still switched on by a single `spliceArr`. */
  disableArray: FunctionID[] = [];

  /** The page's own dialog logs the player in, and stays until he has done so. */
  readonly keepsLoginOpen: boolean = false;

  /** Only where the channel's runtime has players of its own for all sounds. */
  readonly makeSound: MakeSound | undefined;

  async getUserInfo(): Promise<UserProfile> {
    return { nickName: 'username' };
  }

  showLoading(_text: string): void {}
  hideLoading(): void {}

  init(): boolean {
    this.disableArray.push(...offByDefault);
    return true;
  }

  idfaGenerate(): string {
    return globalThis._gameCfg_.uuid ?? '';
  }

  getName(): string {
    return 'unknow';
  }

  loginSdk(): Promise<unknown> | undefined {
    return undefined;
  }

  getOs(): number {
    // Some mini-game runtimes have no navigator.
    const { userAgent = '', maxTouchPoints } = globalThis.navigator ?? {};
    return this.osNamed(readDevice(userAgent, maxTouchPoints).system);
  }

  protected osNamed(system: string): number {
    return system.toLowerCase().includes('ios') ? PlatformAdapter.SYS_IOS : PlatformAdapter.SYS_ANDROID;
  }

  pay(_orderReply: OrderReply, _order: Order): void {}

  /** What the channel does at events; the others are ignored. */
  protected get events(): EventHandlers {
    return {};
  }

  async fireEvent<Type extends FireEventType>(type: Type, ...args: ChannelEvents[Type]): Promise<unknown> {
    try {
      return await (this.events[type] ?? usual[type])?.(...args);
    } catch (error) {
      Log.error(`The channel failed at "${type}":`, error);
      return undefined;
    }
  }

  playEffect(name: string, player: SoundPlayer): void {
    player.play(name);
  }

  playBg(name: string, player: SoundPlayer): void {
    player.play(name);
  }

  stopBg(_name: string, player: SoundPlayer): void {
    player.stop();
  }

  enableFunc(id: FunctionID): boolean {
    return !this.disableArray.includes(id);
  }

  getInitQuery(): LaunchOptions | undefined {
    return undefined;
  }

  clearCache(): void {}

  adapterFix(view: Part | undefined): void {
    if (!view || !client.stage) return;
    const { width, height } = client.stage;
    if (width / height < 0.5) {
      view.y = notch;
      view.height = `${Math.floor(((height - notch) / height) * 10_000) / 100}%`;
      lowered.add(view);
    } else if (lowered.delete(view)) {
      view.y = 0;
      view.height = '100%';
    }
  }

  saveLocalData(key: string, value: unknown): void {
    storage.set(key, String(value));
  }

  getLocalDataByKey(key: string): string | undefined {
    return storage.get(key);
  }

  removeLocalData(key: string): void {
    storage.remove(key);
  }

  spliceArr(id: FunctionID): void {
    this.disableArray = this.disableArray.filter((disabled) => {
      if (disabled === id) Log.trace('删除', id);
      return disabled !== id;
    });
  }

  copyToClipboard(text: string): void {
    copyText(text);
  }
}

declare global {
  /** The adapter of this run's channel. The host page may put one there before the client starts. */
  var platform: PlatformAdapter;
}
