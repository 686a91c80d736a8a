import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { WarOrderBody } from './messages.ts';

const pass =
  (body: WarOrderBody, ...tab: readonly [] | readonly [tab: number]) =>
  () => {
    modelOf(ControllerConst.WarOrder)?.updateActivityByServer(body);
    return tab;
  };

export const openings: Openings = {
  WarOrderMainView: pass({ type: 3, level: 12, exp: 40, us: [] }),
  'WarOrderMainView.bought': pass({ type: 1, level: 12, exp: 40, us: [0, 1, 2] }),
  'WarOrderMainView.over': pass({ type: 3, level: 12, exp: 40, actState: 2 }),
  'WarOrderMainView.top': pass({ level: 60, exp: 0 }),
  'WarOrderMainView.quests': pass({ level: 12, exp: 40 }, ViewConst.WarOrderMissionView),
  'WarOrderMainView.levels': pass({ level: 12, exp: 40 }, ViewConst.WarOrderLvUpView),
  WarOrderViewAwardView: [],
  WarOrderViewHighView: pass({ type: 3 }) as () => readonly [],
  'WarOrderViewHighView.over': pass({ type: 3, actState: 2 }) as () => readonly [],
  'WarOrderViewHighView.bought': pass({ type: 1 }) as () => readonly [],
};
