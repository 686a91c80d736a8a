import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DateUtils } from './DateUtils.ts';

/** The time of day by the server's clock, in milliseconds. The device's may differ: moments that the server names are compared with this. */
export const serverDate = (): number => clock.date() - (modelOf(ControllerConst.Avatar)?.csTime ?? 0);

/** Seconds until the server's day ends, in which days of logins, tries and free draws count. It may lie in another time zone. */
export function secondsToNewDay(): number {
  const passed = modelOf(ControllerConst.Answer)?.getNowTime();
  return passed ? 86_400 - passed : DateUtils.getToTodayTime();
}
