import type { KQsdk } from '#boot/platform/publisher/kqSdk.ts';
import type { TovSdk } from '#boot/platform/tov/sdk.ts';
import { lend } from '../lend.ts';
import { type Answers, type Call, noted } from './noted.ts';
import { type DeviceInfo, runtimes } from './runtimes.ts';

/** The user as each family's channel tells of him at a login. */
export const user = { uid: '77', uname: 'wei', tokenid: 'secret', timestamp: 1700 };

/** How the apps' shells write it. */
const shellLogins: Readonly<Record<string, string>> = {
  android: 'wei;secret',
  AndroidPlatformQx: '77|secret|1700|wei',
};
const shellLogin = JSON.stringify({ uid: user.uid, uname: user.uname, token: user.tokenid, timeStamp: user.timestamp });

/** Stands in for everything that lies around the client on a channel, until the test ends. */
export function joinChannel(id: string) {
  const calls: Call[] = [];
  const device: DeviceInfo = { system: 'Android 10', windowWidth: 375, windowHeight: 667, comeBack: () => {} };
  const permitted = { data: { msg: { sp: true } } };
  const tov: Answers<TovSdk> = {
    login: user,
    pay: { ret: 'SUCCESS' },
    createRole: permitted,
    enterGame: permitted,
    roleUpLevel: permitted,
  };
  const publisher: Answers<KQsdk> = {
    loginAsync: user,
    login: { code: 0, data: user },
    purchaseAsync: { code: 0 },
    updateRole: { code: 0 },
    logout: { code: 0 },
    ogShare: { code: 0 },
  };
  const shell = {
    login: shellLogins[id] ?? shellLogin,
    call(name: string, text: string): void {
      calls.push([name, text]);
      if (name === 'doSdkLogin') shell.tell('sdkLoginRes', shell.login);
    },
    /** The shell calls the client. */
    tell: (name: string, text = '') => globalThis.fromNativeShell?.(name, text),
  };
  const noting = (name: string) => (text?: string) => void calls.push(text === undefined ? [name] : [name, text]);

  lend(globalThis, {
    ...runtimes(calls, device),
    TovSdk: noted<TovSdk>('TovSdk', calls, tov),
    KQsdk: noted<KQsdk>('KQsdk', calls, publisher),
    FBInstant: noted<typeof FBInstant>('FBInstant', calls, {}),
    nativeShell: shell,
    setloadtxt: noting('setloadtxt'),
    removeLoading: noting('removeLoading'),
    updateCopyright: noting('updateCopyright'),
    createContactButton: noting('createContactButton'),
    sdkuser: id === 'englishtest' ? { code: 0, data: user } : user,
    pathImage2: 'invitation.png',
  } as Partial<typeof globalThis>);

  return {
    device,
    /** What the two SDKs answer, by operation. */
    tov,
    publisher,
    shell,
    /** The calls since it was last asked. */
    heard: (): Call[] => calls.splice(0),
  };
}
