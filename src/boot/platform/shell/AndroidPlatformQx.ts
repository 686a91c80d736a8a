/*
 * Reads the shell's login from a line of values parted by bars, and sends it feedback and share
 * requests in the same form. Payments and role reports are left to `BarPlatform`. Loading the
 * module also puts the class on `globalThis`, which must happen before the page can make an
 * instance.
 */
import { extend } from '#engine/assign.ts';
import { shell } from '#engine/device/shell.ts';
import type { ChannelLogin } from '../../account/accountData.ts';
import { client } from '../../client.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import type { EventHandlers } from '../ChannelEvents.ts';
import { linkTo } from '../ChannelSettings.ts';
import { FunctionID } from '../FunctionID.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { BarPlatform, barForm } from './BarPlatform.ts';

const invitation = ['[Velmora]', '동탁을 토벌하고 마왕을 벌하자!', '그대 나랑 같이 천하를 통일하지 않겠느냐'].join(
  '\n',
);

/** The Korean app. It has no id of its own: its page puts one of these into `platform` before the client starts. */
export class AndroidPlatformQx extends BarPlatform {
  protected override readonly id = PlatformAdapter.android;
  protected override readonly off = [
    FunctionID.H5_HERO_MODEL,
    FunctionID.ANDROIDPLATFORMQX,
    FunctionID.SHOW_OPEN_ANIM_GUANYU,
    FunctionID.HIDE_OPEN_STORY_TEXT,
    FunctionID.CAN_BUY_MONTH_CARD_AGAIN,
  ];
  protected override get payTexts(): Readonly<Record<string, string>> {
    // The keys are the shell's words for the result, which `payResult` looks up; a word without a
    // text shows no toast.
    return { success: '결제성공', fail: '결제실패', error: '결제오류' };
  }

  protected override get events(): EventHandlers {
    return {
      ...super.events,
      switchAccount: () => shell.call('doLogout'),
      onAccountCenter: () => shell.call('onAccountCenter'),
      showGameCommunity: () => shell.call('showGameCommunity'),
      onShowFeedbackAndHelper() {
        const player = client.getAvatar?.();
        const server = LoginUtil.accountData?.lastServer;
        // Missing values keep their places: with neither player nor server the shell gets '|||'.
        shell.call('onShowFeedbackAndHelper', barForm([player?.id, player?.n, server?.id, server?.ne]));
      },
      share(_role, callback, owner) {
        const buttons = ['바로가기', '다운로드하기'];
        shell.call('kakaoShare', barForm([invitation, linkTo('sharePicture'), ...buttons, linkTo('store')]));
        // Runs at once, without an answer from the shell.
        callback.call(owner);
      },
    };
  }

  protected override readLogin(text: string): ChannelLogin {
    // The shell's order counts here, with the name last: '7|t|1800|wei' gives `uid` '7' and
    // `uname` 'wei'.
    const [uid, tokenid, timestamp, uname] = text.split('|');
    return { uid, tokenid, timestamp, uname };
  }
}
// The page looks for the class here.
extend(globalThis, { AndroidPlatformQx });
