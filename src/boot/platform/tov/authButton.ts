import { client } from '../../client.ts';
import type { UserProfile } from '../Platform.ts';
import type { UserInfoButton } from './runtimes.ts';

/** Picture and measures of the button. */
export interface AuthButtonLook {
  readonly image: string;
  readonly width: number;
  readonly height: number;
  /** From the window's lower edge to the button's upper one. */
  readonly rise: number;
  /** `rise` for very high windows. */
  readonly riseInHighWindows?: number;
}

/** The runtime shows a player's profile to the game only after a tap on a button of its own, which it lays over the game. */
function createAuthButton(
  { image, width, height, rise, riseInHighWindows = 80 }: AuthButtonLook,
  allowed: (profile: { readonly userInfo?: UserProfile }) => void,
): UserInfoButton {
  const { windowWidth, windowHeight } = wx.getSystemInfoSync();
  const scale = windowWidth / windowHeight;
  const button = wx.createUserInfoButton({
    type: 'image',
    image,
    withCredentials: true,
    style: {
      left: (windowWidth - width * scale) / 2,
      top: windowHeight - (scale >= 0.5 ? rise : riseInHighWindows) * scale,
      width: width * scale,
      height: height * scale,
      lineHeight: 0,
      fontSize: 0,
      borderRadius: 0,
      backgroundColor: '',
      color: '',
      textAlign: 'center',
    },
  });
  button.onTap((profile) => {
    if (profile.userInfo) allowed(profile);
  });
  return button;
}

/** One that tells the game and the SDK of a player who has shown his profile. */
export const createProfileButton = (look: AuthButtonLook, shown?: () => unknown): UserInfoButton =>
  createAuthButton(look, (profile) => {
    if (client.getAvatar?.()?.ep === 0) client.reportAuthorized?.();
    TovSdk.unionId(profile);
    shown?.();
  });
