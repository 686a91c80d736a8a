import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { ChannelPlatform } from '../ChannelPlatform.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import type { PaymentRecord, TovLogin } from './sdk.ts';
import { paymentRecord, payWithSdk, reportToSdk } from './tovSdk.ts';

/** The channels that are reached through the SDK that most share. */
export abstract class TovPlatform extends ChannelPlatform {
  protected override readonly off: readonly FunctionID[] = [FunctionID.PLAY_NEW_GUILD_ANIM];
  /** The player is told that the channel checks him. */
  protected readonly tellsLogin: boolean = true;
  /** The channel wants to know which product is paid. */
  protected readonly namesProduct: boolean = true;
  /** The channel hears of every report. The others hear only what is new. */
  protected readonly reportsAll: boolean = false;
  /** What some channels want to call when they have taken a report. */
  protected readonly reported: (() => void) | undefined;

  protected override get events(): EventHandlers {
    return { updateRole: (report) => this.updateRole(report) };
  }

  override loginSdk(): Promise<TovLogin> {
    if (this.tellsLogin) this.showLoading(LoginUtil.tr(12));
    return new Promise((resolve) => {
      TovSdk.login((login) => {
        this.loggedIn(login);
        resolve(login);
      });
    });
  }

  protected loggedIn(login: TovLogin): void {
    LoginUtil.loginSDKRes(login);
  }

  override pay(orderReply: OrderReply, order: Order): void {
    payWithSdk(this.paymentRecord(orderReply, order));
  }

  protected paymentRecord(orderReply: OrderReply, order: Order): PaymentRecord {
    const { product_id, ...others } = paymentRecord(orderReply, order);
    return this.namesProduct ? { ...others, product_id } : others;
  }

  protected updateRole(report: RoleReport): unknown {
    if (this.reportsAll || this.noteReport(report)) reportToSdk(report, this.reported);
    return undefined;
  }
}
