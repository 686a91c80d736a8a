/*
 * Fits the client to portals whose products differ in what they offer. The game id selects a
 * profile from the channel settings, and `init` and `loggedIn` act on it: functions the product
 * lacks go into `disableArray`, and the answers of the SDK give some back through `spliceArr`.
 * Sharing, following and proving names are inherited; checking words, logging out and the handling
 * of payments are settled here.
 */
import { Log } from '#engine/Log.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { channelSettings, type H5Profile } from '../ChannelSettings.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { PortalPlatform } from './PortalPlatform.ts';
import type { TovLogin } from './sdk.ts';

/** On this channel all that players write has to be checked. */
const strictChannel = '17';

const reduced = [
  FunctionID.LOGIN_LOADING,
  FunctionID.RANKING,
  FunctionID.SCROLLING_NOTICE,
  FunctionID.HOME_UP_RIGHT_ACT_ICON,
  FunctionID.HOME_UP_RIGHT_ICON,
  FunctionID.FANG_RONG,
  FunctionID.BUILD_HAMMER,
  FunctionID.TUTORIAL_GUIDE,
  FunctionID.TEN_SMOKE,
  FunctionID.TASK_IN_LEFT,
];

/** What the products of the portals do without. */
const lacks: Readonly<Record<H5Profile, readonly FunctionID[]>> = {
  reduced: [...reduced, FunctionID.RECHARGE, FunctionID.VIP],
  reducedWithPayment: reduced,
  portal: [FunctionID.IS_FULL_SCREEN],
  stillHeroes: [FunctionID.H5_HERO_MODEL],
};

/** Several portals. Their products differ in what they have. */
export class H5Platform extends PortalPlatform {
  protected override readonly id = PlatformAdapter.h5;
  /**
   * The base class compares this with the `cpStatus` that follows its prompt: on 2 it runs the
   * callback, on other answers it stays quiet.
   */
  protected override readonly followed = 2;

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      logout: () => TovSdk.logout(),
      // Gives a plain 1 for blank text such as two spaces, and otherwise a promise of the SDK's
      // `ret`, so the caller has to cope with both.
      checkWord(text) {
        const cnt = text.trim();
        // Where nothing is written, nothing is forbidden.
        return cnt ? new Promise((resolve) => TovSdk.checkWord({ cnt }, ({ ret }) => resolve(ret))) : 1;
      },
    };
  }

  /**
   * Undefined when the settings name no profile for this game; then `init` disables nothing
   * further and `loggedIn` asks nothing more.
   */
  private get profile(): H5Profile | undefined {
    return channelSettings().h5Profiles?.[String(globalThis._gameCfg_.gameId)];
  }

  override init(): boolean {
    super.init();
    const { profile } = this;
    if (!profile) return true;
    // The entries are copied in, so taking one out of `disableArray` later leaves the shared table
    // whole.
    this.disableArray.push(...lacks[profile]);
    if (profile === 'reduced') this.spliceArr(FunctionID.REPORT);
    if (profile !== 'portal') return true;
    this.askOffers();
    // The channel is made a string first, so that a number 17 matches too.
    if (String(globalThis._gameCfg_.channel) === strictChannel) this.disableArray.push(FunctionID.SPECIAL6837);
    return true;
  }

  protected override loggedIn(login: TovLogin): void {
    super.loggedIn(login);
    if (this.profile !== 'portal') return;
    TovSdk.realname({ apiType: 'enabled' }, ({ ret }) => ret === 'SUCCESS' && this.spliceArr(FunctionID.VASP_AUTONYM));
  }

  /** The portal itself tells the player how it went. */
  override pay(orderReply: OrderReply, order: Order): void {
    TovSdk.pay(this.paymentRecord(orderReply, order), ({ ret }) => Log.trace('pay:', ret));
  }
}
