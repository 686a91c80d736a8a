import type { AccountFlags } from '#boot/client.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ofLord } from '#framework/ofLord.ts';
import type { BindPhoneController } from './BindPhoneController.ts';

const path = '/action/user/saveRealNameUser';
const keys = ['verify', 'phoneBind', 'follow'] as const;

export class BindPhoneProxy extends BaseProxy<BindPhoneController> {
  /** What is being saved. Each save writes all flags: without those of the ones before it would take them back. */
  @ofLord private accessor waiting = new Set<AccountFlags>();

  save = (own: AccountFlags): void => {
    const flags = { ...own };
    for (const other of this.waiting) for (const key of keys) if (other[key]) flags[key] = other[key];
    this.waiting.add(flags);
    this.receiveServerMsgOnce(path, this.saved, this, flags);
    void this.sendHttpMsg(path, flags)
      .done()
      .then(() => this.waiting.delete(flags));
  };

  private saved({ s }: { readonly s?: unknown }, { verify, phoneBind, follow }: AccountFlags): void {
    if (s !== 0) {
      say('数据有误');
      return;
    }
    assign(LoginUtil.accountData ?? {}, { verify, phoneBind, follow });
    this.model.notify();
  }
}
