import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';

/** Whether the game runs in WeChat, whose runtime knows the player. */
export const isWeChat = (): boolean => [PlatformAdapter.wx, PlatformAdapter.newwx].includes(platform.getName());
