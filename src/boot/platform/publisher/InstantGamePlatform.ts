/*
 * Runs the client as an instant game: the page has the user ready, `KQsdk` handles invitations and
 * purchases, and `FBInstant` shows the loading progress. What is to be counted goes through
 * `collect`, which drops points that `instantGamePoints` doesn't hold. Purchases and invitations
 * aren't awaited; their results arrive in callbacks.
 */
import { Log } from '#engine/Log.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { CollectConst, instantGamePoints } from '../CollectConst.ts';
import { type Charge, extraText } from '../charge.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { levelPoint, PublisherPlatform } from './PublisherPlatform.ts';

declare global {
  /** The SDK of the network on which the instant game runs. */
  var FBInstant: { setLoadingProgress(percent: number): void };
  /** Of the page: the picture of an invitation. */
  var pathImage2: string | undefined;
}

export class InstantGamePlatform extends PublisherPlatform {
  protected override readonly id = PlatformAdapter.instantGame;
  /**
   * All three are in `offByDefault`, so they have to be switched on.
   */
  protected override readonly on = [
    FunctionID.RECHARGE_CENT_TO_DOLLAR,
    FunctionID.RECHARGE_ACT_RMB_TO_DOLLAR,
    FunctionID.SHARE,
  ];

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      collect: (point) => this.collect(point),
      setLoadingProgress: (percent) => FBInstant.setLoadingProgress(percent),
      startGameAsync: () => KQsdk.startGameAsync(),
      share: (_role, callback, owner) => {
        // `fireEvent` is done before the invitation is answered. The callback runs only if it
        // succeeds; a failure is logged and the player gets nothing.
        KQsdk.inviteAsync(globalThis.pathImage2, LoginUtil.tr('分享有禮!')).then(
          () => {
            this.collect(CollectConst.SHARE);
            callback.call(owner);
          },
          (failure) => Log.trace('share failed:', failure),
        );
      },
    };
  }

  /** The page has logged the player in. */
  override async loginSdk(): Promise<ChannelLogin> {
    this.showLoading(LoginUtil.tr(12));
    // This is the page's global, not the adapter's field of the same name. Without it the login
    // rejects.
    if (!globalThis.sdkuser) throw new Error('The page has left no user');
    return this.loggedIn(globalThis.sdkuser);
  }

  override pay({ r: { chargeConfig, signature } }: Charge, order: Order): void {
    // The order's number, time and extra data come from the account server's answer, the rest from
    // the client's own order or configuration. `extra` is sent as text: an object as JSON, a
    // missing one as an empty string.
    const purchase = {
      uid: order.uid,
      uname: order.uname,
      game_code: globalThis._gameCfg_.gameId,
      order_id: chargeConfig.order_id,
      amount: order.money,
      role_name: order.roleName,
      role_id: order.aid,
      role_level: order.roleLevel,
      server_id: order.serid,
      server_name: order.serName,
      product_id: order.productId,
      timestamp: chargeConfig.timestamp,
      extra: extraText(chargeConfig),
    };
    KQsdk.purchaseAsync(purchase, signature).then(
      () => this.collect(CollectConst.PURCHASE),
      () => Log.trace('purchase failed'),
    );
    // Runs before either callback above, even if the purchase settles at once, so the checkout is
    // counted ahead of the purchase.
    this.collect(CollectConst.INITIATECHECKOUT);
  }

  private collect(point: string): void {
    if (instantGamePoints.has(point)) KQsdk.collect(point);
  }

  protected override updateRole(report: RoleReport): void {
    super.updateRole(report);
    const player = client.getAvatar?.();
    // Without a player, or if `noteLevel` declines, `levelPoint` isn't asked and nothing is
    // counted; the base class has had the report by then.
    const point = player && this.noteLevel(report, player.lv) && levelPoint(player, 18);
    if (point) this.collect(point);
  }
}
