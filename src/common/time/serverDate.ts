import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** The time of day by the server's clock, in milliseconds. The device's may differ: moments that the server names are compared with this. */
export const serverDate = (): number => clock.date() - (modelOf(ControllerConst.Avatar)?.csTime ?? 0);
