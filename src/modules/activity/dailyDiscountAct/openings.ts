import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const event = (body: object) => eventState(ActivityIds.DAILY_GIFT, body);

export const openings: Openings = {
  DailyDiscount: event({ free: 0 }),
  'DailyDiscount.taken': () => {
    const first = modelOf(ControllerConst.DailyDiscountAct)?.actData?.confs[0]?.pid;
    return event({ free: 1, aw: [`1:${first}`] })();
  },
};
