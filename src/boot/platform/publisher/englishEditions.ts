/** The English edition on the publisher's site, and the one for its tests. */
import { Log } from '#engine/Log.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { channelSettings, linkTo } from '../ChannelSettings.ts';
import { type Charge, extraText } from '../charge.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import type { Answer } from './kqSdk.ts';
import { PublisherPlatform } from './PublisherPlatform.ts';

/**
 * What both English editions share: they pay with one plain object, name the server in their
 * reports and accept a login only through `taken`. A subclass decides where the answer comes from.
 */
abstract class EnglishEdition extends PublisherPlatform {
  protected override readonly off = [FunctionID.IS_FULL_SCREEN, FunctionID.PLAY_NEW_GUILD_ANIM];

  protected taken(answer: Answer<ChannelLogin> | undefined): ChannelLogin {
    // A missing answer fails too, since undefined is not 0. The throw comes before `loggedIn`, so
    // a refused login leaves no user behind.
    if (answer?.code !== 0 || !answer.data) throw new Error(`登录失败: ${answer?.code}`);
    return this.loggedIn(answer.data);
  }

  override pay(reply: Charge, order: Order): void {
    KQsdk.purchase(this.purchase(reply, order)).then(
      () => Log.trace('purchase ended'),
      () => Log.trace('purchase failed'),
    );
  }

  /**
   * The order number comes from the charge, the money and the role from the order. Subclasses add
   * their own fields to the result.
   */
  protected purchase({ r: { chargeConfig } }: Charge, order: Order): object {
    return {
      product_id: order.productId,
      product_desc: client.tr?.(10902, order.gold),
      server_id: order.serid,
      server_name: order.serName,
      role_id: order.aid,
      role_name: order.roleName,
      game_no: chargeConfig.order_id,
      order_money: order.extendMoney,
      extra: extraText(chargeConfig),
    };
  }

  protected override roleReport(type: RoleReport): object | undefined {
    const report = super.roleReport(type);
    // Undefined has to stay undefined: spread into an object, it would become a report with
    // nothing but a server name, and `updateRole` would send it.
    return report && { ...report, server_name: client.getRoleInfo?.()?.server_name };
  }
}

export class EnglishYkPlatform extends EnglishEdition {
  protected override readonly id = PlatformAdapter.englishyk;
  protected override readonly on = [FunctionID.WXHAOPING, FunctionID.FB_BTN, FunctionID.RECHARGE_CENT_TO_DOLLAR];

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      fbPage: () => KQsdk.fbPage(linkTo('gamePage')),
      googleshop: () => KQsdk.openInAppGooglePlayReviews?.(),
    };
  }

  override init(): boolean {
    super.init();
    KQsdk.init({ ...channelSettings().publisher });
    return true;
  }

  /**
   * The base class would call the page's `setloadtxt` and `removeLoading`; this edition leaves
   * both alone.
   */
  override showLoading(): void {}
  override hideLoading(): void {}

  override async loginSdk(): Promise<ChannelLogin> {
    const answer = await KQsdk.login().catch(() => {
      // Replaces the SDK's reason for a rejected call. An answer that arrives with another code
      // than 0 gets past this and is refused in `taken`.
      throw new Error('请求失败');
    });
    return this.taken(answer);
  }

  protected override purchase(reply: Charge, order: Order): object {
    const purchase = super.purchase(reply, order);
    return { ...purchase, product_name: client.tr?.(10902, order.gold), role_level: order.roleLevel };
  }

  /** The first report comes from the login screen, before there is a role. */
  protected override roleReport(type: RoleReport): object | undefined {
    // Must come before the call to the base class, which gives undefined without a role, so that
    // nothing would be sent. The server is the account's last one.
    if (type === 'enterServer') {
      const { id: server_id, ne: server_name } = LoginUtil.accountData?.lastServer ?? {};
      return { server_id, server_name, type };
    }
    const report = super.roleReport(type);
    // Placed after the spread to blank the two codes that the base class filled in.
    return report && { ...report, game_code: undefined, channel_code: undefined };
  }
}

export class EnglishTestPlatform extends EnglishEdition {
  protected override readonly id = PlatformAdapter.englishtest;

  /** The page has logged the player in. */
  override async loginSdk(): Promise<unknown> {
    const answer = globalThis.sdkuser as Answer<ChannelLogin> | undefined;
    this.taken(answer);
    // The caller gets the whole answer with its code, not only the user inside it as in the other
    // edition.
    return answer;
  }
}
