/*
 * Runs the client inside the Qzone page: it starts the SDK with the game id, passes questions
 * about membership on to it, and writes the user's id at the foot of the page at login.
 */
import { LoginUtil } from '../../LoginUtil.ts';
import { channelSettings } from '../ChannelSettings.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { PagePlatform } from './PagePlatform.ts';
import type { Membership, TovLogin } from './sdk.ts';

declare global {
  /** Of the page around the client: the line at its foot. */
  var updateCopyright: ((text: string) => void) | undefined;
}

/** The game in the Qzone, whose members get gifts. */
export class QQKJPlatform extends PagePlatform {
  protected override readonly id = PlatformAdapter.qqkj;
  protected override readonly off = [FunctionID.QQKJ, FunctionID.IS_FULL_SCREEN, FunctionID.PLAY_NEW_GUILD_ANIM];
  protected override readonly namesProduct = false;
  /**
   * An empty function, not undefined: the base class hands it to `reportToSdk` with each report it
   * sends.
   */
  protected override readonly reported = () => {};

  override init(): boolean {
    super.init();
    TovSdk.init({ package_code: globalThis._gameCfg_.gameId });
    return true;
  }

  getVip(callback: (membership: Membership) => void): void {
    TovSdk.getVip(callback);
  }

  buyVip(callback: () => void): void {
    TovSdk.buyVip(() => callback());
  }

  protected override loggedIn(login: TovLogin): void {
    globalThis.updateCopyright?.(
      LoginUtil.tr('您的用户ID：{0} {1}', login.openid ?? '', channelSettings().copyright ?? ''),
    );
    // The override does not call `super`, so it has to hand the login on itself.
    LoginUtil.loginSDKRes(login);
  }

  protected override paymentRecord(orderReply: OrderReply, order: Order) {
    // These two fields come after the spread so that they win over what the base record holds.
    return { ...super.paymentRecord(orderReply, order), order_name: order.desc, goodsurl: '' };
  }
}
