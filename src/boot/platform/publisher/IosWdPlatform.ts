/*
 * Ties the game to the publisher's SDK: the game's events come in through the `events` table, and
 * login, payment and role reports go out as SDK calls. `loginSdk` hands the SDK's user to
 * `loggedIn`, which keeps him in `sdkuser` for the later reports and for the service view.
 * Counting runs through `collect`, and `noteReport` decides whether a new role or level is news to
 * the publisher.
 */
import { Log } from '#engine/Log.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { linkTo } from '../ChannelSettings.ts';
import { CollectConst } from '../CollectConst.ts';
import type { Charge } from '../charge.ts';
import { FunctionID } from '../FunctionID.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { levelPoint, PublisherPlatform } from './PublisherPlatform.ts';

const points: ReadonlySet<string> = new Set(Object.values(CollectConst));

/** The small iOS app, which loads the game from the publisher's page. */
export class IosWdPlatform extends PublisherPlatform {
  protected override readonly id = PlatformAdapter.iosweiduan;
  protected override readonly on = [FunctionID.RECHARGE_CENT_TO_DOLLAR, FunctionID.CALLCENTER, FunctionID.FB_BTN];

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      collect: (point) => this.collect(point),
      // The callback is bound to its owner here, because it runs only when the SDK's answer has
      // come.
      share: (_role, callback, owner) => this.share(() => callback.call(owner)),
      fbPage: () => KQsdk.fbPage(linkTo('network')),
      onShowFeedbackAndHelper: () => this.showService(),
      switchAccount: () =>
        KQsdk.logout().then(
          ({ code }) => Log.trace('logout:', code),
          () => Log.trace('logout failed'),
        ),
    };
  }

  override init(): boolean {
    super.init();
    const { gameId: game_code, channel_code } = globalThis._gameCfg_;
    KQsdk.init({ game_code, channel_code, verbose: true });
    Log.trace('sdk初始化成功');
    return true;
  }

  override async loginSdk(): Promise<ChannelLogin> {
    return this.loggedIn(await KQsdk.loginAsync());
  }

  override pay({ r: { chargeConfig, signature } }: Charge): void {
    KQsdk.purchaseAsync(chargeConfig, signature).then(
      () => this.collect(CollectConst.PURCHASE),
      () => Log.trace('purchase failed'),
    );
    // Runs before the promise can call back, so the checkout is counted ahead of the purchase, and
    // also when the purchase fails.
    this.collect(CollectConst.INITIATECHECKOUT);
  }

  private collect(point: string): void {
    // The game fires points that this channel does not count: `Share` and `Search` pass,
    // `join_guild` is dropped.
    if (points.has(point)) KQsdk.collect(point);
  }

  private share(shared: () => void): void {
    const options = { method: 'share', href: linkTo('share'), mobile_iframe: false, hashtag: '#facebook' };
    KQsdk.ogShare(options).then(
      ({ code }) => {
        this.collect(CollectConst.SHARE);
        // An answer with code 1 is still counted as a share, but only code 0 runs the game's
        // callback.
        if (code === 0) shared();
      },
      () => Log.trace('share failed'),
    );
  }

  private showService(): void {
    const role = client.getRoleInfo?.();
    if (!role) return;
    this.oldLv ||= role.role_level;
    const { uname, uid } = this.sdkuser ?? {};
    const { role_id, role_name } = role;
    KQsdk.showCustomerServiceView({ game_code: globalThis._gameCfg_.gameId, uname, uid, role_id, role_name });
  }

  protected override updateRole(report: RoleReport): void {
    const player = client.getAvatar?.();
    if (!player) return;
    const isNews = this.noteReport(report);
    switch (report) {
      case 'createRole':
        if (isNews) {
          super.updateRole(report);
          // Counted only for an account whose `rl` is missing or empty, while the point for the
          // role itself follows on every such report.
          if (!LoginUtil.accountData?.rl?.length) this.collect(CollectConst.COMPLETEREGISTRATION);
        }
        this.collect(CollectConst.CREATEROLE);
        break;
      case 'enterGame':
        super.updateRole(report);
        this.collect(CollectConst.ENTERGAME);
        break;
      case 'levelUp': {
        // After entering at level 9, a report still at 9 ends here, and one at 10 goes on.
        if (!isNews) return;
        super.updateRole(report);
        // Counted before and after the special points since the first day: once would break the publisher's curves.
        for (const point of [CollectConst.LEVELUP, levelPoint(player, 20), CollectConst.LEVELUP]) {
          // `levelPoint` may give undefined: level 20 on the first day counts LevelUp, FirstDayLv,
          // LevelUp, and on the next day only the two LevelUp.
          if (point) this.collect(point);
        }
        break;
      }
      case 'exitGame':
        super.updateRole(report);
    }
  }
}
