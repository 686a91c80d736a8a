/*
 * Sends the share event's requests, turning the arguments of the controller's functions into the
 * fields that the messages want. Most go through `act`; the friends' refresh uses `requestAlways`
 * with its own handling of the outcome.
 */
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { ShareActBody } from './messages.ts';
import type { ShareActModel } from './ShareActModel.ts';

export class ShareActProxy extends ActivityBaseProxy<ShareActModel> {
  shareSucReq = () => this.act('SHARE_FIRSTSHARE_REQ', {}, 12172);
  giveDailyRewardReq = (tar: number) => this.act('SHARE_GETEVERYDAYREWARD_REQ', { tar });
  giveAccRewardReq = (id: number) => this.act('SHARE_GETACCUMULATEREWARD_REQ', { id });
  giveInviteRewardReq = (acc: string, lv: number) => this.act('SHARE_INVITE_SUC_REWARD_REQ', { acc, lv });
  buyShopGoodReq = (id: number, num: number) => this.act('SHARE_SHOP_REQ', { id, num }, 12171);
  takeRedPackReq = (uid: number) => this.act('SHARE_TAKE_RED_REQ', { uid });

  /** Pages ask for it by themselves: a refusal is no news for the player. */
  giveInviteInfoReq = () => {
    // Used for the answer and for a refusal alike. A refusal without a body becomes `{}`, and
    // `ShareActVo.updateData` keeps its own fields where a body names none.
    const take = (update: ShareActBody) => this.merge(update, ProtoType.SHARE_REFRESH_INVITE_INFO_RES);
    return this.requestAlways('SHARE_REFRESH_INVITE_INFO_REQ', {}, take, (_state, { body }) =>
      take((body ?? {}) as ShareActBody),
    );
  };
}
