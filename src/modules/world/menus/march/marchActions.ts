import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LWarCategory } from '#framework/ids/LWarCategory.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { TaskMovePush } from '../../world/records/TaskMovePush.ts';
import type { TaskMsg } from '../../world/records/TaskMsg.ts';
import { isOutward, WorldActionType } from '../../world/WorldEnums.ts';

const { check, dissolve, retreat, target, addSpeedPer25, addSpeedPer50 } = WorldActionType;

const world = () => modelOf(ControllerConst.World);

/** Whether a march takes goods to the alliance's depot, or fetches them. */
export const isDepotTask = (task: TaskMsg | undefined): boolean =>
  task?.t === WorldTaskType.leagueDepotGet || task?.t === WorldTaskType.leagueDepotSave;

/** What the player can do with a march, in the order of its ring. */
export function marchActionsOf(march: TaskMovePush): WorldActionType[] {
  const [isOut, isTeam] = [isOutward(march.s), march.getIsTeam()];
  const onlyFaster = [check, addSpeedPer25, addSpeedPer50];
  if (march.getIsMe()) {
    const canTurn = isOut && (isTeam || !isDepotTask(world()?.getTaskMsgByMid(march.id)));
    return canTurn ? [check, isTeam ? dissolve : retreat, target, addSpeedPer25, addSpeedPer50] : onlyFaster;
  }
  if (isTeam && march.getIsMeJoin()) return isOut ? [addSpeedPer25, target, addSpeedPer50] : onlyFaster;
  return march.getIsLeagueDepotBack() && world()?.getLeagueDepotMsgById(march.id) ? [check] : [];
}

/** Shows who marches, or what is carried. */
export function checkMarch(march: TaskMovePush): void {
  const task = world()?.getTaskMsgByMid(march.id);
  if (march.getIsTeam()) App.ViewManager.open(ViewConst.leagueWar, LWarCategory.more);
  else if (task && isDepotTask(task)) App.ViewManager.open(ViewConst.LeagueDepotResView, task);
  else if (march.getIsLeagueDepotBack()) {
    const convoy = world()?.getLeagueDepotMsgById(march.id);
    if (convoy) App.ViewManager.open(ViewConst.LeagueDepotResView, convoy);
  } else App.ViewManager.open(ViewConst.ArmyDetail, march);
}
