import { Log } from '#engine/Log.ts';
import { LoginUtil } from './LoginUtil.ts';
import { LoginViewIds } from './views/LoginViewIds.ts';

/** Runs a step without which the start can't go on. When it fails, the player is told, and his tap runs it again. */
export async function insist<Result>(step: () => Result | Promise<Result>): Promise<Result> {
  for (;;) {
    try {
      return await step();
    } catch (error) {
      Log.error('A step of the start failed:', error);
      await new Promise<void>((again) => {
        LoginUtil.openView(LoginViewIds.LoginTip, LoginUtil.tr(6), false, false, again);
      });
    }
  }
}
