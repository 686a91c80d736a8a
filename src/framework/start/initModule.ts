import { FunctionID } from '#boot/platform/FunctionID.ts';
import { Log } from '#engine/Log.ts';
import { App } from '../App.ts';
import { withdrawPayment } from './channelServices.ts';
import { content } from './content.ts';

/** Makes the controllers of all modules. One that fails is missing; the game goes on without it. */
export function initModule(): void {
  const { modules, spaceModules } = content;
  for (const [module, Controller] of platform.enableFunc(FunctionID.QQKJ) ? modules : [...modules, ...spaceModules]) {
    try {
      App.ControllerManager.register(module, new Controller());
    } catch (error) {
      Log.error(`Module ${module} could not start:`, error);
    }
  }
  if (platform.enableFunc(FunctionID.UNREGIST_RECHARGE_VIEW)) withdrawPayment();
}
