import { Log } from '#engine/Log.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client, type PlayerInfo } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers, RoleReport } from '../ChannelEvents.ts';
import { ChannelPlatform, isToday } from '../ChannelPlatform.ts';
import { CollectConst } from '../CollectConst.ts';

/** The editions on the publisher's own SDK. */
export abstract class PublisherPlatform extends ChannelPlatform {
  protected override get events(): EventHandlers {
    return { updateRole: (report) => this.updateRole(report) };
  }

  override showLoading(text: string): void {
    globalThis.setloadtxt?.(text);
  }

  override hideLoading(): void {
    globalThis.removeLoading?.();
  }

  /** Keeps the channel's record of the user, and logs him in with it. */
  protected loggedIn(user: ChannelLogin): ChannelLogin {
    this.sdkuser = user;
    LoginUtil.loginSDKRes(user);
    return user;
  }

  /** Absent while there is no role to tell of. */
  protected roleReport(type: RoleReport): object | undefined {
    const role = client.getRoleInfo?.();
    if (!role) return undefined;
    const { role_id, role_name, server_id, role_level: level } = role;
    const { gameId: game_code, channel_code } = globalThis._gameCfg_;
    return { game_code, channel_code, uname: this.sdkuser?.uname, role_id, role_name, server_id, level, type };
  }

  protected updateRole(type: RoleReport): void {
    const report = this.roleReport(type);
    if (!report) return;
    KQsdk.updateRole(report).then(
      ({ code }) => Log.trace(code === 0 ? '角色上传成功!' : '角色上传失败!'),
      () => Log.trace('角色上传失败!'),
    );
  }
}

/** The point that a new level means to those who advertise the game: a high one on the first day, or the fifteenth. */
export function levelPoint({ lv, ct }: PlayerInfo, highLevel: number): string | undefined {
  if (lv === highLevel && isToday(ct)) return CollectConst.FIRSTDAYLV;
  return lv === 15 ? CollectConst.LEVELACHIEVED : undefined;
}
