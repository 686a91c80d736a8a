import { LoginUtil } from '#boot/LoginUtil.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';

/** Where the server is reached that the player has chosen. */
export function serverAddress(): string | undefined {
  const server = LoginUtil.accountData?.lastServer;
  return (platform.getName() === PlatformAdapter.meizu && server?.ws) || server?.ad;
}
