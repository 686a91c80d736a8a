import type { MiniGameRuntime, WeChatRuntime } from '#boot/platform/tov/runtimes.ts';
import type { QuickGameRuntime } from '#boot/platform/tov/VivoPlatform.ts';
import { type Call, noted } from './noted.ts';

type Answered = { success(result: unknown): void; fail(): void };

/** What a runtime knows of its device. */
export interface DeviceInfo {
  system: string;
  windowWidth: number;
  windowHeight: number;
  /** The player returns to the mini-game. */
  comeBack(): void;
}

/** A player of the runtime's that notes what begins and ends, and how loud it is then. */
const audio = (calls: Call[]) => () => {
  const sound = {
    src: '',
    loop: false,
    volume: 1,
    playbackRate: 1,
    play: () => void calls.push(['play', sound.src, sound.volume]),
    stop: () => void calls.push(['stop', sound.src, sound.volume]),
  };
  return sound;
};

/** What mini-games have in common. */
const device = (calls: Call[], info: DeviceInfo) => ({
  env: { USER_DATA_PATH: 'user' },
  getSystemInfoSync: () => info,
  getFileSystemManager: () => ({
    rmdir({ dirPath, success }: { dirPath: string } & Answered) {
      calls.push(['rmdir', dirPath]);
      success(undefined);
    },
  }),
});

/** Players confirm whatever they are asked. */
const confirmed = { showModal: ({ success }: Partial<Answered>) => success?.({ confirm: true }) };

/** The player's profile, which the runtime gives only after a tap on its button. */
function profile(calls: Call[]) {
  const shown = { userInfo: { nickName: 'Wei' } };
  let isAllowed = false;
  return {
    getUserInfo: ({ success }: Answered) => isAllowed && success(shown),
    createUserInfoButton: () => ({
      onTap(tapped: (result: object) => void) {
        isAllowed = true;
        tapped(shown);
      },
      destroy: () => void calls.push(['destroy']),
    }),
  };
}

/** All runtimes. */
export const runtimes = (calls: Call[], info: DeviceInfo) => ({
  qq: noted<MiniGameRuntime>('qq', calls, confirmed, device(calls, info)),
  swan: noted<MiniGameRuntime>('swan', calls, confirmed, device(calls, info)),
  wx: noted<WeChatRuntime>(
    'wx',
    calls,
    {
      ...confirmed,
      ...profile(calls),
      onShow: (shown: () => void) => {
        info.comeBack = shown;
      },
      getLaunchOptionsSync: () => ({ scene: 1089, query: { fromAid: '7', sv: '2' } }),
    },
    { ...device(calls, info), createInnerAudioContext: audio(calls) },
  ),
  qg: noted<QuickGameRuntime>(
    'qg',
    calls,
    { download: ({ url, success }: { url: string } & Answered) => success({ tempFilePath: `file:${url}` }) },
    { createInnerAudioContext: audio(calls) },
  ),
});
