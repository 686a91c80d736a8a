import { Log } from '#engine/Log.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { PushUtils } from './PushUtils.ts';

const city = () => modelOf(ControllerConst.Build);

/** Each sets the alarms that one kind of countdown needs now. */
const armers: readonly ((alarms: typeof PushUtils) => void)[] = [
  (alarms) => {
    const buildings = city()?.buildUpdingList ?? [];
    for (const building of buildings) {
      const left = building.getUpLeftTime();
      if (left > 0) alarms.setBuildAlarmNotif(building.id, building.location, left);
    }
  },
  () => {
    for (const army of modelOf(ControllerConst.World)?.getTaskMsgList() ?? []) army.updateTipsPushBack();
  },
  () => modelOf(ControllerConst.World)?.updateTipsPushCityWar(),
  () => modelOf(ControllerConst.Boss)?.updateTipsPushBoss(),
  () => modelOf(ControllerConst.ImperialCourt)?.imperialcourtVo?.updateTipsPushImperialCourt(),
  ...[BuildId.ARCHER, BuildId.INFANTRY, BuildId.SOWAR, BuildId.SCHEMER].map((camp) => () => {
    city()?.getBuildDataById(camp)?.updateRecruitTipsPush();
  }),
  () => city()?.getBuildDataById(BuildId.HOSPITAL)?.updateTipsPushHospital(),
  () => modelOf(ControllerConst.CityWall)?.updateTipsPushTrap(),
  () => modelOf(ControllerConst.Tnoly)?.updateTipsPushTech(),
];

/** One module that fails must not cost the player the alarms of the others, nor the login. */
export function armAll(alarms: typeof PushUtils): void {
  for (const arm of armers) {
    try {
      arm(alarms);
    } catch (error) {
      Log.error('An alarm could not be set:', error);
    }
  }
}
