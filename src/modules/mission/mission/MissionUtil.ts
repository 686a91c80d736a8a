import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

const model = () => modelOf(ControllerConst.Mission);

/** The tasks of this login, for who has no model at hand. */
export const MissionUtil = {
  getCurAgencyTask: () => model()?.getCurAgencyTask(),
  getGlv: () => model()?.glv ?? 0,
  getBoxStatus: (score: number) => model()?.getBoxStatus(score),
  getShowBaseMissions: () => model()?.getShowBaseMissions() ?? [],
  getDailyTasks: () => model()?.getDailyTasks() ?? [],
  getAchiMissions: () => model()?.getAchiMissions() ?? [],
  getHomeTaskData: () => model()?.getHomeTaskData(),
};
