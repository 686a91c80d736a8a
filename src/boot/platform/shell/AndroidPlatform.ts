import { registerClass } from '#engine/classes.ts';
import { shell } from '#engine/device/shell.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order, OrderReply } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { paymentRecord } from '../tov/tovSdk.ts';
import { ShellPlatform, touchBack } from './ShellPlatform.ts';

export class AndroidPlatform extends ShellPlatform {
  protected override readonly id = PlatformAdapter.android;
  protected override readonly off = [FunctionID.H5_HERO_MODEL];
  protected override readonly payTexts = { success: '充值成功!', fail: '充值失败!', error: '充值失败!' };

  protected override get callbacks() {
    return { ...super.callbacks, touchBack };
  }

  protected override readLogin(text: string): ChannelLogin {
    const [acc, tokenid] = text.split(';');
    return { acc, tokenid };
  }

  override pay(orderReply: OrderReply, order: Order): void {
    const { role_level, ...record } = paymentRecord(orderReply, order);
    shell.call('pay', JSON.stringify(record));
  }
}

registerClass('AndroidPlatform', AndroidPlatform);
