/*
 * Connects the client to the publisher's `KQsdk` for login, purchases and the counting of what
 * players do. A login passes through `loggedIn`; a purchase ends in a message to the player,
 * whether it was paid or not. Reports on the role go to the base class first and are then counted
 * here, once `noteReport` has let them through.
 */
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { isToday } from '../ChannelPlatform.ts';
import { CollectConst } from '../CollectConst.ts';
import type { Charge } from '../charge.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { PublisherPlatform } from './PublisherPlatform.ts';

/** Players who buy it, or reach that level, on their first day are counted. */
const firstDayFund = 'com.plix.jijin1';
const firstDayLevel = 10;

/** The edition in traditional Chinese. */
export class FantiPlatform extends PublisherPlatform {
  protected override readonly id = PlatformAdapter.fanti;

  protected override get events(): EventHandlers {
    return { ...super.events, collect: (point) => KQsdk.collect(point) };
  }

  override async loginSdk(): Promise<ChannelLogin> {
    this.showLoading(LoginUtil.tr(12));
    return this.loggedIn(await KQsdk.loginAsync());
  }

  override async pay({ r: { chargeConfig, signature } }: Charge): Promise<void> {
    const { product_id, amount: value } = chargeConfig;
    // A refusal with another code and a rejected promise both become `false`, so the message below
    // appears in either case.
    const isPaid = await KQsdk.purchaseAsync(chargeConfig, signature).then(
      ({ code }) => code === 0,
      () => false,
    );
    if (isPaid) {
      KQsdk.collect('Purchase', { product_id, value, currency: 'USD' });
      if (product_id === firstDayFund && isToday(client.getAvatar?.()?.ct))
        KQsdk.collect(CollectConst.CUSTOMIZEPRODUCT);
    }
    client.toast?.(isPaid ? LoginUtil.tr('充值成功!') : LoginUtil.tr('充值失败!'), !isPaid);
  }

  /** This edition's publisher takes texts. */
  protected override roleReport(type: RoleReport): object | undefined {
    // The texts follow the spread and so replace fields of the same name. If the base class gives
    // no report, none is made here.
    const report = super.roleReport(type);
    const { id, lv } = client.getAvatar?.() ?? {};
    const server_id = String(LoginUtil.accountData?.lastServer.id);
    return report && { ...report, role_id: String(id), server_id, level: String(lv) };
  }

  protected override updateRole(report: RoleReport): void {
    const player = client.getAvatar?.();
    // `noteReport` comes second, so a report without a player isn't noted.
    if (!player || !this.noteReport(report)) return;
    switch (report) {
      case 'createRole':
        super.updateRole(report);
        // Counted only if the account data lists nothing in `rl`, or there is no such list.
        if (!LoginUtil.accountData?.rl?.length) KQsdk.collect(CollectConst.COMPLETEREGISTRATION);
        break;
      case 'enterGame':
        super.updateRole(report);
        KQsdk.collect(CollectConst.ENTERGAME);
        break;
      case 'levelUp':
        super.updateRole(report);
        KQsdk.collect(CollectConst.LEVELUP);
        // Counts at level 10 exactly, so later levels on the same day don't count again.
        if (player.lv === firstDayLevel && isToday(player.ct)) KQsdk.collect(CollectConst.FIRSTDAYLV);
    }
  }
}
