/*
 * Tells the guide which barracks stand idle although they have both a team and room to spare.
 */
import { BuildId } from '#framework/ids/BuildId.ts';
import { addIdleConditions, TaskFreeGuide } from '#modules/mission/guide/idleHints.ts';
import { CampUtil } from './CampUtil.ts';

const canTrain = (id: number) => () => {
  const camp = CampUtil.getCampVo(id);
  // Without a record no teams are counted, but the room of 0 below still makes the answer false.
  const hasTeam = CampUtil.getCampRecruitTeamNum() > (camp?.recruitTeams?.length ?? 0);
  return hasTeam && (camp?.cpy ?? 0) > CampUtil.getBingNumByBuildId(id);
};

addIdleConditions({
  [TaskFreeGuide.sowar_free]: canTrain(BuildId.SOWAR),
  [TaskFreeGuide.infantry_free]: canTrain(BuildId.INFANTRY),
  [TaskFreeGuide.archer_free]: canTrain(BuildId.ARCHER),
  [TaskFreeGuide.schemer_free]: canTrain(BuildId.SCHEMER),
});
