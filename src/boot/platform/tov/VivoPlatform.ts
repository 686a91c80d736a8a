/*
 * Connects the client to the `qg` runtime of Vivo's quick games: loading screens and sounds go to
 * the runtime, logins and payments through the inherited SDK methods. `init` passes the SDK the
 * package's code and name from the channel settings.
 */
import { Log } from '#engine/Log.ts';
import { LoginUtil } from '../../LoginUtil.ts';
import { channelSettings } from '../ChannelSettings.ts';
import { PlatformAdapter } from '../PlatformAdapter.ts';
import { type InnerAudio, runtimeSounds } from './runtimeSounds.ts';
import { TovPlatform } from './TovPlatform.ts';

type Answers<Result = unknown> = { success(result: Result): void; fail(...reason: unknown[]): void };

/** The runtime of Vivo's quick games. */
export interface QuickGameRuntime {
  showLoading(options: { message: string } & Answers): void;
  hideLoading(): void;
  createInnerAudioContext(): InnerAudio;
  download(options: { url: string; header: object } & Answers<{ tempFilePath: string }>): void;
}

declare global {
  var qg: QuickGameRuntime;
}

/**
 * Spread into the options of `showLoading`, which wants both callbacks; they only trace.
 */
const log: Answers = {
  success: () => Log.trace('showLoading'),
  fail: (...reason) => Log.trace('showLoading failed:', ...reason),
};

/** Downloads a sound: this runtime plays only files that lie on the device. */
const download = (url: string): Promise<string> =>
  new Promise((resolve, reject) => {
    // The runtime's own reason is dropped; the error names the address instead.
    const fail = () => reject(new Error(`1001: ${url}`));
    qg.download({ url, header: {}, success: ({ tempFilePath }) => resolve(tempFilePath), fail });
  });

export class VivoPlatform extends TovPlatform {
  protected override readonly id = PlatformAdapter.vivo;
  /**
   * The player is made inside a function, so `qg` is touched when a sound is needed and not while
   * the platform is being built.
   */
  override readonly makeSound = runtimeSounds(() => qg.createInnerAudioContext(), download);

  override init(): boolean {
    super.init();
    LoginUtil.addStageBg();
    const { packageCode: package_code, packageName: package_name } = channelSettings();
    TovSdk.init({ package_code, package_name, sdkVersion: '1.0.0' });
    return true;
  }

  override showLoading(message: string): void {
    // This runtime calls the text `message`, where the mini-games take a `title`.
    qg.showLoading({ message, ...log });
  }

  override hideLoading(): void {
    qg.hideLoading();
  }
}
