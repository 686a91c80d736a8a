import { FireEventType } from '#boot/platform/FireEventType.ts';
import type { RecordConst } from '#boot/platform/RecordConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { controllerOf } from '../modelOf.ts';

/** Counts how far players come, at the account server and at the channel. Nobody waits for the reply. */
export function recordData(step: RecordConst): void {
  // It may be tried for hours, and purchases would wait behind all these steps.
  if (controllerOf(ControllerConst.Login)?.connection.isOutOfReach) return;
  const { channel = '', uuid = '' } = App.gameCfg;
  App.Http.send('/action/user/deviceStep', { cid: String(channel), idfa: uuid, step: String(step) });
  void platform.fireEvent(FireEventType.NEWHAND_RECORD_POINT, step);
}
