import { LoginUtil } from '#boot/LoginUtil.ts';
import { isWeChat } from '#common/game/isWeChat.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LoginConst } from '#framework/login/LoginConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { ShareActVo } from './ShareActVo.ts';

/** Who came by a shared link on WeChat tells the account server whose it was. The server decides whether that counts. */
export async function reportInviter(record: ShareActVo): Promise<void> {
  const { fromAid, sv = '' } = (isWeChat() && platform.getInitQuery()?.query) || {};
  if (!fromAid) return;
  const { nickName, avatarUrl = '' } = await platform.getUserInfo();
  // He may have logged in again before he showed his profile: then there is a report for that login, too.
  if (modelOf(ControllerConst.ShareAct)?.actData !== record) return;
  App.ControllerManager.applyFunc(ControllerConst.Login, LoginConst.RECORD_WX_FRIEND_REQ, {
    account: LoginUtil.accountData?.account,
    wxNick: nickName,
    fromAid,
    imgPath: avatarUrl,
    top: record.invCn.k ?? 0,
    ver: sv,
  });
}
