import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const archery = (body: object, ...tab: [tab?: number]) => eventState(ActivityIds.ARCHERY_ACT, body, ...tab);

export const openings: Openings = {
  ArcheryAct: [],
  'ActivityMain.bullseye': {
    args: [ActivityIds.ARCHERY_ACT],
    after() {
      const model = modelOf(ControllerConst.ArcheryAct);
      const shot = { sid: 6, isCrit: 1 };
      if (model) App.ViewManager.getOpenView(ViewConst.ArcheryActArc)?.updateByModel(model, ProtoType.SHOOT_RES, shot);
    },
  },
  'ArcheryAct.empty': archery({ sTime: 0, sign: 1 }),
  'ArcheryAct.goals': archery({ hasShootTime: 12, count: { 5: 1 } }, ViewConst.ArcheryActAward),
  'ArcheryAct.over': archery({ actState: 2 }),
};
