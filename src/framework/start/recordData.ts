import { FireEventType } from '#boot/platform/FireEventType.ts';
import type { RecordConst } from '#boot/platform/RecordConst.ts';
import { App } from '../App.ts';

/** Counts how far players come, at the account server and at the channel. Nobody waits for the reply. */
export function recordData(step: RecordConst): void {
  const { channel = '', uuid = '' } = App.gameCfg;
  App.Http.send('/action/user/deviceStep', { cid: String(channel), idfa: uuid, step: String(step) });
  void platform.fireEvent(FireEventType.NEWHAND_RECORD_POINT, step);
}
