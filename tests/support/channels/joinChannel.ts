import type { KQsdk } from '#boot/platform/publisher/kqSdk.ts';
import type { TovSdk } from '#boot/platform/tov/sdk.ts';
import { lend } from '../lend.ts';
import { type Answers, type Call, inManner, type Manners, noted } from './noted.ts';
import { type DeviceInfo, runtimes } from './runtimes.ts';

/** The user as each family's channel tells of him at a login. */
export const user = { uid: '77', uname: 'wei', tokenid: 'secret', timestamp: 1700 };

/** How the apps' shells write it. Only one of them can name an account. */
function shellLogin(id: string, account = 'wei'): string {
  const { uid, uname, tokenid: token, timestamp: timeStamp } = user;
  if (id === 'android') return `${account};${token}`;
  return id === 'AndroidPlatformQx'
    ? [uid, token, timeStamp, uname].join('|')
    : JSON.stringify({ uid, uname, token, timeStamp });
}

/**
 * Stands in for everything that lies around the client on a channel, until the test ends. The SDKs' logins name the `account`
 * if there is one; else the account server knows the player by his id.
 */
export function joinChannel(id: string, account?: string) {
  const named = account === undefined ? user : { ...user, acc: account };
  const calls: Call[] = [];
  const device: DeviceInfo = { system: 'Android 10', windowWidth: 375, windowHeight: 667, comeBack: () => {} };
  const permitted = { data: { msg: { sp: true } } };
  const tov: Answers<TovSdk> = {
    login: named,
    pay: { ret: 'SUCCESS' },
    createRole: permitted,
    enterGame: permitted,
    roleUpLevel: permitted,
  };
  const publisher: Answers<KQsdk> = {
    loginAsync: named,
    login: { code: 0, data: named },
    purchaseAsync: { code: 0 },
    updateRole: { code: 0 },
    logout: { code: 0 },
    ogShare: { code: 0 },
  };
  const manners: Manners = { login: 'well', pay: 'well' };
  const shell = {
    login: shellLogin(id, account),
    call(name: string, text: string): void {
      calls.push([name, text]);
      const { login } = shell;
      const answer = (callback: string, good: string, bad: string) =>
        [() => shell.tell(callback, good), () => shell.tell(callback, bad)] as const;
      if (name === 'doSdkLogin') inManner(manners.login, ...answer('sdkLoginRes', login, ''));
      if (name === 'pay') inManner(manners.pay, ...answer('payResult', 'success', 'fail'));
    },
    /** The shell calls the client. */
    tell: (name: string, text = '') => globalThis.fromNativeShell?.(name, text),
  };
  const noting = (name: string) => (text?: string) => void calls.push(text === undefined ? [name] : [name, text]);

  lend(globalThis, {
    ...runtimes(calls, device),
    TovSdk: noted<TovSdk>('TovSdk', calls, tov, {}, manners),
    KQsdk: noted<KQsdk>('KQsdk', calls, publisher, {}, manners),
    FBInstant: noted<typeof FBInstant>('FBInstant', calls, {}),
    nativeShell: shell,
    setloadtxt: noting('setloadtxt'),
    removeLoading: noting('removeLoading'),
    updateCopyright: noting('updateCopyright'),
    createContactButton: noting('createContactButton'),
    sdkuser: id === 'englishtest' ? { code: 0, data: named } : named,
    pathImage2: 'invitation.png',
  } as Partial<typeof globalThis>);

  return {
    device,
    /** How logins and payments are answered from now on: `manners.login = 'silent'`. */
    manners,
    /** What the two SDKs answer, by operation. */
    tov,
    publisher,
    shell,
    /** The calls since it was last asked. */
    heard: (): Call[] => calls.splice(0),
  };
}

export type Channel = ReturnType<typeof joinChannel>;
