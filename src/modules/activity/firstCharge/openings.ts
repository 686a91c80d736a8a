import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { FirstChargeBody } from './messages.ts';

const chapters = (body: FirstChargeBody) => () => {
  modelOf(ControllerConst.FirstCharge)?.updateActivityByServer(body);
  return [] as const;
};

export const openings: Openings = {
  FirstCharge: chapters({ rc: 0, aw: [] }),
  'FirstCharge.claimable': chapters({ rc: 6800, aw: [1] }),
  'FirstCharge.taken': chapters({ rc: 99_900, aw: [1, 2, 3] }),
};
