/*
 * Connects the game to the WeChat runtime and switches features by what the channel answers. A
 * role report goes through `updateRole` to the SDK, and its answer comes back to
 * `roleReportCallBack`, which writes `limitData` first and then turns features off by it. The
 * player's profile takes another path: whichever request succeeds first settles one shared
 * promise, and the button laid over the game waits for that promise before it calls the game back.
 */
import { assign } from '#engine/assign.ts';
import { Log } from '#engine/Log.ts';
import { client } from '../../client.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { FunctionID } from '../FunctionID.ts';
import type { LaunchOptions, UserProfile } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { type AuthButtonLook, createProfileButton } from './authButton.ts';
import { MiniGamePlatform } from './MiniGamePlatform.ts';
import { runtimeSounds } from './runtimeSounds.ts';
import type { WeChatRuntime } from './runtimes.ts';
import type { RoleAnswer, TovLogin } from './sdk.ts';
import { recordWithSdk, reportToSdk } from './tovSdk.ts';

/** The mini-game in WeChat. */
export class WxPlatform extends MiniGamePlatform {
  protected override readonly id: string = PlatformAdapter.wx;
  /** Servers on which the channel looks at the game before players may see it. */
  protected readonly AUDIT_SERVER_ID: readonly number[] = [1029998];
  protected readonly authLook: AuthButtonLook = {
    image: 'res/v1_btn_bigyellow_fxhy.png',
    width: 182,
    height: 71,
    rise: 70,
  };
  /** What the channel allows, by its answers to reports. */
  protected readonly limitData = { sp: true, wx_server_type: '' };
  /**
   * Set by the first success. From then on `getUserInfo` hands out the settled promise without
   * asking the runtime again.
   */
  private isKnown = false;
  /**
   * Must stand above `profile`: fields are set in order and a promise runs its executor at once,
   * so declared below it this empty function would overwrite the resolver.
   */
  private tellProfile: (profile: UserProfile) => void = () => {};
  private readonly profile = new Promise<UserProfile>((resolve) => {
    this.tellProfile = resolve;
  });
  override readonly makeSound = runtimeSounds(
    () => wx.createInnerAudioContext(),
    (url) => url,
  );

  protected override get runtime(): WeChatRuntime {
    return wx;
  }

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      newhand_record_point: recordWithSdk,
      customerService: () => wx.openCustomerServiceConversation({}),
      getAttentionStatus: (model) =>
        TovSdk.subscribe(({ subscribe }) => {
          // Only an exact 1 counts as following; a missing or other value becomes 0.
          if (model) model.isAttention = subscribe === 1 ? 1 : 0;
        }),
      createAuthButton: (control, callback, owner) => {
        control.visible = false;
        // An earlier button goes first, or two would lie over the game.
        this.authButton?.destroy();
        this.authButton = createProfileButton(this.authLook, async () => {
          // The tap alone is not enough: the callback waits until the shared promise has the
          // profile.
          await this.getUserInfo();
          callback.call(owner);
        });
      },
    };
  }

  /** Stays open until the player shows his profile. Each call asks the runtime again: its answer counts for all before it. */
  override getUserInfo(): Promise<UserProfile> {
    const success = ({ userInfo }: { readonly userInfo: UserProfile }) => {
      this.isKnown = true;
      this.tellProfile(userInfo);
    };
    if (!this.isKnown) wx.getUserInfo({ withCredentials: true, success });
    return this.profile;
  }

  override loginSdk(): Promise<TovLogin> {
    this.shareGame();
    return super.loginSdk();
  }

  override getInitQuery(): LaunchOptions {
    const options = wx.getLaunchOptionsSync();
    Log.trace('启动参数:', options);
    return options;
  }

  override clearCache(): void {
    this.clearDownloads();
  }

  // ---- reports, and what the channel answers ----

  protected override updateRole(report: RoleReport): Promise<void> | undefined {
    if (!this.noteReport(report)) return undefined;
    const isAnswered = new Promise<void>((resolve) => {
      reportToSdk(report, (answer) => {
        this.roleReportCallBack(answer, report);
        resolve();
      });
    });
    // Only entering the game can be waited for, until the limits of its answer are applied. Other
    // reports still run the callback, but their caller gets nothing to await.
    return report === 'enterGame' ? isAnswered : undefined;
  }

  /** Payment that was denied once does not come back in this run, because its screens are gone. */
  protected roleReportCallBack(answer: RoleAnswer | undefined, _report: RoleReport): void {
    const { limitData } = this;
    const limits = answer?.data?.msg;
    // An answer without `msg` leaves `sp` as it was, while a `msg` without `sp` counts as a
    // denial.
    if (limits) limitData.sp = Boolean(limits.sp);
    // Without a loaded role this is `Number(undefined)`, NaN, which is not in the list, so the
    // server counts as an ordinary one.
    const isAudited = this.AUDIT_SERVER_ID.includes(Number(client.getRoleInfo?.()?.server_id));
    // Comes after the channel's own answer, so that on these servers it overrules a permitted
    // payment.
    if (isAudited) assign(limitData, { sp: false, wx_server_type: 'audit' });
    this.showService(!isAudited);
    if (!limitData.sp) {
      this.switchFunc(FunctionID.RECHARGE, false);
      this.switchFunc(FunctionID.FREE_WELFARE, false);
      client.withdrawPayment?.();
    }
    if (limitData.wx_server_type === 'audit') this.switchFunc(FunctionID.HOME_UP_RIGHT_ICON, false);
    client.refreshBars?.();
  }

  protected showService(isShown: boolean): void {
    this.switchFunc(FunctionID.WXKEFUICON, isShown);
  }
}
