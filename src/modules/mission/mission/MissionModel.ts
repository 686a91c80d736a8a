import type { BaseController } from '#framework/BaseController.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { MissionType } from '#framework/ids/MissionType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { MissionConfig } from './MissionConfig.ts';
import { MissionLists } from './MissionLists.ts';
import type { MissionBaseVo, MissionDailyVo, MissionVo } from './MissionVo.ts';

/** Stands above the main tasks (1) or the side tasks (2). */
export interface TaskHeading {
  readonly isTop: 1 | 2;
}

const canGet = ({ state }: MissionVo): boolean => state === MissionState.CanGet;
const hasDailyTasks = () => AvatarUtil.getIsSysOpen(SystemId.dailyQuests, false);

/** What screens and other modules ask about the tasks. */
export class MissionModel extends MissionLists {
  /** The last one that was sent. */
  claim: { readonly id: number; readonly request: ServerRequest } | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { HomeUi, HomeHead, MissionMain, MissionBase, MissionDaily, MissionAchievement } = ViewConst;
    this.addListenerView(HomeUi, HomeHead, MissionMain, MissionBase, MissionDaily, MissionAchievement);
    this.addListenerView(ViewConst.GuideChapter, ViewConst.HomeBase, ViewConst.WorldBase);
  }

  /** The level that chooses the daily boxes: the lord's. */
  get glv(): number {
    return AvatarUtil.getLevel();
  }

  /** The current main task. */
  getCurAgencyTask(): MissionBaseVo | undefined {
    return this.missions.find(({ type }) => type === MissionType.Mian);
  }

  /** Whether the main line has come as far as this task. */
  getTaskIsUnLock(id: number): boolean {
    return (this.getCurAgencyTask()?.id ?? id) >= id;
  }

  /** Until the reply has come, a claimed task still looks as if its reward waited. */
  isBeingClaimed(id: number): boolean {
    return this.claim?.id === id && this.claim.request.waiting;
  }

  isFinishMission(id: number): boolean {
    return this.finishMissions.includes(id);
  }

  /** For the task bar: one that can be claimed, else one that is to be done. */
  getHomeTaskData(): MissionVo | undefined {
    const firsts = [this.missions[0], this.sideMission[0], hasDailyTasks() ? this.dailyTasks[0] : undefined];
    const tasks = firsts.filter((task) => task !== undefined);
    return tasks.find(canGet) ?? tasks[0];
  }

  getShowBaseMissions(): (TaskHeading | MissionBaseVo)[] {
    const section = (isTop: 1 | 2, tasks: MissionBaseVo[]) => (tasks.length > 0 ? [{ isTop }, ...tasks] : []);
    return [...section(1, this.missions), ...section(2, this.sideMission)];
  }

  getDailyTasks(): readonly MissionDailyVo[] {
    return this.dailyTasks;
  }

  getAchiMissions(): readonly MissionBaseVo[] {
    return this.achieveMissions;
  }

  getBoxStatus(score: number): MissionState {
    if (this.gPoint < score) return MissionState.NotFinish;
    return this.gGet.includes(score) ? MissionState.HavedGet : MissionState.CanGet;
  }

  // ---- what can be claimed ----

  getMissionRedNum(): number {
    return this.missions.filter(canGet).length;
  }

  getSideRedNum(): number {
    return this.sideMission.filter(canGet).length;
  }

  getAchiRedNum(): number {
    return AvatarUtil.getIsSysOpen(SystemId.achievements, false) ? this.achieveMissions.filter(canGet).length : 0;
  }

  getDailyPrizeRed(): number {
    return hasDailyTasks() ? this.dailyTasks.filter(canGet).length : 0;
  }

  getDailyBoxRed(): number {
    const boxes = hasDailyTasks() ? MissionConfig.getDailyBoxLists() : [];
    return boxes.filter(({ score }) => this.getBoxStatus(score) === MissionState.CanGet).length;
  }

  getTaskRed(): number {
    const daily = this.getDailyPrizeRed() + this.getDailyBoxRed();
    return this.getMissionRedNum() + this.getSideRedNum() + this.getAchiRedNum() + daily;
  }
}
