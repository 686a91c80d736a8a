import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { MissionConfig } from './MissionConfig.ts';
import { MissionBaseVo } from './MissionVo.ts';

const task = (id: number) => new MissionBaseVo(MissionConfig.getBase(id) ?? { id, type: 1 });

export const openings: Openings = {
  MissionMain: [],
  'MissionMain.daily'() {
    const claimed = { ty: 3, id: 30001, get: 1 } as const;
    modelOf(ControllerConst.Mission)?.refreshDatasByService({ sc: 80, ts: [35], up: [claimed] });
    return [ViewConst.MissionDaily];
  },
  'MissionMain.achievements': [ViewConst.MissionAchievement],
  MissionBoxReward: [140],
  MissionFinish: () => [task(10031)],
  'MissionFinish.hero': () => [task(10030)],
  MissionFinishDragon: () => [task(10027), 7, 10],
};
