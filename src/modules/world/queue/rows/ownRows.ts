import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { ScienceConfig } from '#modules/home/research/ScienceConfig.ts';
import { isDepotTask } from '../../menus/march/marchActions.ts';
import { confirmRecall } from '../../world/armyOrders.ts';
import { askForHelp } from '../../world/askForHelp.ts';
import { jumpToTile } from '../../world/askWorld.ts';
import type { TaskMsg } from '../../world/records/TaskMsg.ts';
import { isOutward, TaskState } from '../../world/WorldEnums.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import { isMoving, waitsForRally } from '../progressOf.ts';
import { followMarch, queueButton, queueIcons, WorldQueueItemData } from './WorldQueueItemData.ts';

const Task = WorldTaskType;

/** Tasks of armies that stay at their target until they are recalled. */
const staying: readonly WorldTaskType[] = [
  Task.mine,
  Task.leagueMineCollect,
  Task.garrison,
  Task.leagueBuildGrassion,
  Task.leagueBuildCreate,
  Task.theworld,
];

/** An army of the player. */
export class WorldQueueItemDTaskMsg extends WorldQueueItemData {
  constructor(private readonly task: TaskMsg) {
    super(task);
    const detail = () => App.ViewManager.open(ViewConst.ArmyDetail, task);
    const isAlone = task.t === Task.city && !isMoving(task.s);
    this.describe(task.tn ?? '', task.lv, { x: task.tx, y: task.ty });
    this.checkBtn = queueButton('checkArmyTaskMsg', isAlone ? 3865 : 3121, detail);
    if (isMoving(task.s)) this.marching(task);
    else if (waitsForRally(task)) this.rallying(task);
    else this.atTarget(task);
  }

  private marching(task: TaskMsg): void {
    const goods = () => App.ViewManager.open(ViewConst.LeagueDepotResView, task);
    this.iconImg = isOutward(task.s) ? queueIcons.march : queueIcons.back;
    this.doBtn = queueButton('doSpeedTaskMsg', 3830, () => App.ViewManager.open(ViewConst.ArmyAddSpeed, task));
    if (isOutward(task.s) && isDepotTask(task)) this.checkBtn = queueButton('checkLeagueDepotTaskMsg', 3121, goods);
  }

  private rallying({ wu, tn = '' }: TaskMsg): void {
    this.iconImg = queueIcons.march;
    this.checkBtn = queueButton('checkTeamWarTaskMsg', 3865, () => wu && WorldUtils.showLeagueWarMoreView(wu));
    this.doBtn = queueButton('doAskHelpTaskMsg', 3123, () => askForHelp(78, tn, wu));
  }

  private atTarget(task: TaskMsg): void {
    const isStaying = staying.includes(task.t);
    const besieges = task.t === Task.leagueBuildAttack && task.s === TaskState.garrison;
    if (isStaying || besieges)
      this.doBtn = queueButton('doBackTaskMsg', 3829, () => WorldUtils.doBackInTask(task), 'blue');
    else if (task.t === Task.leagueBuildTeamAttack)
      this.doBtn = queueButton(
        'doBackLBuildAttackTaskMsg',
        3829,
        () => confirmRecall(5339, task.u, App.tr(5340)),
        'blue',
      );
    if (isStaying) this.iconImg = queueIcons.stay;
    else if (this.doBtn || task.t === Task.city) this.iconImg = queueIcons.march;
  }

  override clickJumpGroup(): void {
    const { s, mid, tx, ty, tt } = this.task;
    if (isMoving(s)) followMarch(mid);
    else jumpToTile(tx, ty, tt);
  }
}

/** A free slot, or the locked one with the study that opens it. */
export class WorldQueueItemDEmpty extends WorldQueueItemData {
  constructor(private readonly lock?: { readonly research: number | undefined }) {
    super();
    const study = lock?.research && ScienceConfig.getScienceById(lock.research);
    if (lock) this.lockStr = study ? App.tr(21364, study.name) : App.tr(21365);
    else this.idleStr = App.tr(21366);
  }

  override clickLockGroup(): void {
    const research = this.lock?.research;
    if (!research) return;
    App.ViewManager.close(ViewConst.WorldQueue);
    App.ViewManager.open(ViewConst.TnolyTreeView, research, true);
  }
}
