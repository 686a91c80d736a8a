import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { App } from '#framework/App.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { MissionType } from '#framework/ids/MissionType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { MissionConfig } from './MissionConfig.ts';
import { MissionBaseVo, MissionDailyVo, type MissionVo } from './MissionVo.ts';
import type { ChangedTask, MissionUpdate, TaskEntry } from './messages.ts';

const { Mian, Side, Daily, Achi } = MissionType;

const inOrder = (a: MissionVo, b: MissionVo) => a.state - b.state || a.sequence - b.sequence || a.id - b.id;

/** A task as it begins; nothing for one that has no row. */
function newTask(id: number, kind: MissionType): MissionVo | undefined {
  if (kind === Daily) {
    const row = MissionConfig.getDaily(id);
    return row && new MissionDailyVo(row);
  }
  const row = kind === Achi ? MissionConfig.getAchi(id) : MissionConfig.getBase(id);
  return row && new MissionBaseVo(row);
}

/** The four lists of tasks as the server tells them. In each, what can be claimed comes first. */
export class MissionLists extends BaseModel {
  readonly missions: MissionBaseVo[] = [];
  readonly sideMission: MissionBaseVo[] = [];
  readonly dailyTasks: MissionDailyVo[] = [];
  readonly achieveMissions: MissionBaseVo[] = [];
  /** Today's activity score, and the scores of the boxes that were opened. */
  gPoint = 0;
  gGet: readonly number[] = [];
  finishMissions: readonly number[] = [];

  private readonly lists: Partial<Record<MissionType, MissionVo[]>> = {
    [Mian]: this.missions,
    [Side]: this.sideMission,
    [Daily]: this.dailyTasks,
    [Achi]: this.achieveMissions,
  };

  getTaskDataById(id: number | undefined, kind: MissionType): MissionVo | undefined {
    return this.lists[kind]?.find((task) => task.id === id);
  }

  refreshDatasByService({ mn, sd = [], dy = [], ac = [], up = [], sc, ts, fns }: MissionUpdate): void {
    if (mn) this.take(mn, Mian);
    for (const entry of sd) this.take(entry, Side);
    for (const entry of dy) this.take(entry, Daily);
    for (const entry of ac) this.take(entry, Achi);
    const [finished] = up.flatMap((entry) => this.takeChange(entry) ?? []);
    this.gPoint = sc ?? this.gPoint;
    this.gGet = ts ?? this.gGet;
    this.finishMissions = fns ?? this.finishMissions;
    for (const list of Object.values(this.lists)) list.sort(inOrder);
    // Such a step queues the popup itself, when it is over.
    const isDelayed = App.NewGuideManager?.currStep?.specialKind === GuideSpecialstep.Task_Delay;
    if (finished && !isDelayed) SequeneceUtils.showDlgTaskPrize(finished);
    this.notify(WorldConst.WORLD_SYSCITY_WAR_RED);
  }

  private take(entry: TaskEntry, kind: MissionType): MissionVo | undefined {
    const list = this.lists[kind];
    const task = list && (this.getTaskDataById(entry.id, kind) ?? newTask(entry.id, kind));
    if (task && !list.includes(task)) list.push(task);
    task?.refresh(entry);
    return task;
  }

  /** Gives a main task that this change has finished. */
  private takeChange(entry: ChangedTask): MissionVo | undefined {
    const known = this.getTaskDataById(entry.id, entry.ty);
    const wasFinished = known?.isFinished;
    const isMain = entry.ty === Mian;
    const task = this.take(entry, entry.ty);
    if (task?.state === MissionState.CanGet && (known || isMain)) {
      modelOf(ControllerConst.Chat)?.showTaskTips(task.id, entry.ty);
    }
    return isMain && !wasFinished && task?.isFinished ? task : undefined;
  }

  /** The task was claimed. A daily one keeps its row. */
  removeMission(id: number, kind: MissionType): void {
    const list = kind === Daily ? undefined : this.lists[kind];
    const at = list?.findLastIndex((task) => task.id === id) ?? -1;
    if (at >= 0) list?.splice(at, 1);
    this.finishMissions = [...this.finishMissions, id];
    modelOf(ControllerConst.Chat)?.dropTaskTips(id, kind);
  }
}
