/*
 * Sends the English shell its payments and role reports as JSON. `uploadUserInfo` turns a report's
 * name into this shell's number, and names without a number are dropped. Shares and payments go
 * through it too, so they are reported beside their own shell calls. The numbers belong to this
 * shell: a levelUp is 104 here but 103 in `BarPlatform`.
 */
import { shell } from '#engine/device/shell.ts';
import { client } from '../../client.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { linkTo } from '../ChannelSettings.ts';
import type { Charge } from '../charge.ts';
import { FunctionID } from '../FunctionID.ts';
import type { Order } from '../Platform.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { StorePlatform } from './StorePlatform.ts';

/** What this shell calls the reports. It hears of no others. */
const codes: Readonly<Record<string, number>> = {
  createRole: 101,
  enterGame: 102,
  logoutGame: 103,
  levelUp: 104,
  completeTutorial: 105,
  initiate_checkout: 111,
  retention_2nd: 112,
  retention_3nd: 113,
  retention_7nd: 114,
  share: 115,
  join_guild: 116,
};

export class EnglishPlatform extends StorePlatform {
  protected override readonly id = PlatformAdapter.english;
  protected override readonly on = [FunctionID.RECHARGE_CENT_TO_DOLLAR, FunctionID.RECHARGE_ACT_RMB_TO_DOLLAR];

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      switchAccount: () => shell.call('doLogout'),
      logout: () => shell.call('doLogout'),
      share: (_role, callback, owner) => {
        this.uploadUserInfo('share');
        shell.call('fbShare', linkTo('share'));
        callback.call(owner);
      },
      fbhomepage: () => shell.call('goFbHomePage', linkTo('gamePage')),
      googleshop: () => shell.call('goGoogleShop', linkTo('store')),
    };
  }

  override pay(reply: Charge, order: Order): void {
    this.payAsJson(reply, order);
    this.uploadUserInfo('initiate_checkout');
  }

  protected override uploadUserInfo(name: string): void {
    // Handled before the role is asked for, and sent as a bare '100' instead of JSON.
    if (name === 'register') {
      shell.call('uploadUserInfo', '100');
      return;
    }
    const role = client.getRoleInfo?.();
    if (!role) return;
    // Comes before the check of the code, so the level is noted for reports that the shell does
    // not hear of as well.
    const hasRisen = this.noteLevel(name, role.role_level);
    const uploadType = codes[name];
    // Only levelUp needs a risen level; a share passes at an unchanged level and goes out as 115.
    if (!uploadType || (name === 'levelUp' && !hasRisen)) return;
    const { role_id, role_name, role_level, server_id, server_name, has_gold: balance, vip_level } = role;
    const report = { uploadType, role_id, role_name, role_level, server_id, server_name, balance, vip_level };
    shell.call('uploadUserInfo', JSON.stringify(report));
    // Entering the game has two more steps: the shell learns that the login to this server
    // succeeded, and then shows its notice.
    if (name !== 'enterGame') return;
    shell.call('loginFeedback', JSON.stringify({ serverId: server_id, status: true }));
    shell.call('showNotice');
  }
}
