/*
 * Serves an Android shell that sends its login as values parted by semicolons and takes a payment
 * as JSON. `ShellPlatform` registers the callbacks and passes the login text to `readLogin`.
 */
import { shell } from '#engine/device/shell.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { paymentRecord } from '../tov/tovSdk.ts';
import { ShellPlatform, touchBack } from './ShellPlatform.ts';

export class AndroidPlatform extends ShellPlatform {
  protected override readonly id = PlatformAdapter.android;
  protected override readonly off = [FunctionID.H5_HERO_MODEL];
  protected override get payTexts(): Readonly<Record<string, string>> {
    return { success: LoginUtil.tr('充值成功!'), fail: LoginUtil.tr('充值失败!'), error: LoginUtil.tr('充值失败!') };
  }

  protected override get callbacks() {
    return { ...super.callbacks, touchBack };
  }

  protected override readLogin(text: string): ChannelLogin {
    // The order is fixed: 'a;b' gives `acc` 'a' and `tokenid` 'b', and further parts are ignored.
    const [acc, tokenid] = text.split(';');
    return { acc, tokenid };
  }

  override pay(orderReply: OrderReply, order: Order): void {
    // Takes `role_level` out, so that the shell gets the rest of the record without it.
    const { role_level, ...record } = paymentRecord(orderReply, order);
    shell.call('pay', JSON.stringify(record));
  }
}
