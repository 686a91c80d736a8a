/*
 * Describes to the compiler the parts of the runtimes' globals that the adapters use; nothing here
 * runs. The common model holds device data, notices, files and the exit, and WeChat's runtime adds
 * the profile, sounds and customer service to it.
 */
import type { LaunchOptions, UserProfile } from '../Platform.ts';
import type { InnerAudio } from './runtimeSounds.ts';

/** What the adapters use of the runtimes of mini-games, which are made after one model. */
export interface MiniGameRuntime {
  readonly env: { readonly USER_DATA_PATH: string };
  /**
   * `system` is a text such as 'iOS 14.2'. The window's measures set the scale of the profile
   * button.
   */
  getSystemInfoSync(): { readonly system: string; readonly windowWidth: number; readonly windowHeight: number };
  showLoading(options: { title: string }): void;
  hideLoading(): void;
  showModal(options: {
    title: string;
    content: string;
    showCancel: boolean;
    success?: (answer: { readonly confirm: boolean }) => void;
  }): void;
  getFileSystemManager(): {
    rmdir(options: { dirPath: string; recursive: boolean; success: () => void; fail: () => void }): void;
  };
  exitMiniProgram(): void;
}

export interface UserInfoButton {
  /**
   * `userInfo` is missing when a tap brought no profile, so a listener has to check for it.
   */
  onTap(tapped: (result: { readonly userInfo?: UserProfile }) => void): void;
  destroy(): void;
}

export interface WeChatRuntime extends MiniGameRuntime {
  getUserInfo(options: {
    withCredentials: boolean;
    /**
     * No listener for a failure is described, so a request that fails leaves the adapter's promise
     * open.
     */
    success: (result: { readonly userInfo: UserProfile }) => void;
  }): void;
  createUserInfoButton(options: {
    type: 'image';
    image: string;
    withCredentials: boolean;
    style: Readonly<Record<string, string | number>>;
  }): UserInfoButton;
  createInnerAudioContext(): InnerAudio;
  getLaunchOptionsSync(): LaunchOptions;
  openCustomerServiceConversation(options: object): void;
  setClipboardData(options: { data: string }): void;
  onShow(shown: () => void): void;
}

declare global {
  // `var` is needed here: names declared with `let` or `const` do not become properties of
  // `globalThis`.
  var wx: WeChatRuntime;
  var qq: MiniGameRuntime;
  /** Baidu's. */
  var swan: MiniGameRuntime;
}
