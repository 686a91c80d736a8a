import { say } from '#common/tips/say.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

export const festival = () => modelOf(ControllerConst.MoonCakeAct);

/** Does it while the festival runs, and says afterwards that time is up. */
export function whileOn(action: () => unknown): void {
  if (festival()?.isRunning) action();
  else say(20457);
}
