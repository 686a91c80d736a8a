import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { runningIn } from '#modules/build/build/signs/countdowns.ts';
import { placeOfFinger } from './fingers/buildings.ts';
import { GuideConfig } from './GuideConfig.ts';
import { GuideReturns } from './GuideReturns.ts';
import type { GuideVo } from './GuideVo.ts';

/** Targets of the story whose run ends as soon as they are reached. */
const PLOT_OVER_ID: ReadonlySet<number> = new Set([304, 601, 705, 903, 1101]);
/** The run of the story's very first target comes back whenever a screen closes. */
const firstTarget = 101;
/** Points at the next target on the screen of a chapter. */
const stepOfPlotView = 9990;
/** Points at the city's line while that names a reward of the story. */
const stepOfPlotReward = 9991;

/** The kind of a task's link that leads to a building. */
const toBuilding = 4;
/** Kinds of tasks (`mode`): loads to bring home, and rebels; a stage of the campaign. */
const byArmies: readonly number[] = [13, 84];
const byStage = 3;

/** The building at which the step points is at work: until that is done the lord can only wait. */
function isBusyAt({ fingerId }: GuideVo): boolean {
  const { cell } = placeOfFinger(fingerId) ?? {};
  const building = typeof cell === 'number' && modelOfCity().getSomeBuildByCell(cell);
  return building ? runningIn(building).length > 0 : false;
}

/** What starts runs of steps. Each trigger gives whether it has started one. */
export class GuideTriggers extends GuideReturns {
  protected currTaskId: number | undefined;
  protected currPlotId: number | undefined;
  /** Steps by target of the story. */
  protected plotStepIds = new Map<number, number>();
  /** The main task whose lesson waits until the rewards of the story are fetched. */
  protected waitingTaskId: number | undefined;
  /** A main task without a lesson: each update finds it new. */
  private untaughtTaskId: number | undefined;

  /** The main task whose lesson goes on. */
  getCurrTaskId(): number | undefined {
    return this.isUnderWay ? undefined : this.currTaskId;
  }

  /** An army has set out for the main task: there is nothing left to teach, and meanwhile the lord may do something else. */
  get isUnderWay(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    return byArmies.includes(task?.mode ?? 0) && !!modelOf(ControllerConst.World)?.getTaskMsgList().length;
  }

  /** What the main task asks for is being done, and the lord can only wait. */
  get isAtWork(): boolean {
    const [kind, id] = modelOf(ControllerConst.Mission)?.getCurAgencyTask()?.linked ?? [];
    const buildings = Number(kind) === toBuilding ? [modelOfCity().getBuildDataById(Number(id)) ?? []].flat() : [];
    return this.isUnderWay || buildings.some((building) => runningIn(building).length > 0);
  }

  /** Or nobody is left who could set out. */
  private get waitsForArmy(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    const heroes = modelOf(ControllerConst.Hero)?.getHerosByOrders(undefined) ?? [];
    return this.isUnderWay && (this.currTaskId === task?.id || heroes.every((hero) => hero.getIsOut()));
  }

  /** The run of the main task starts by itself once; after that only when the player asks for it (`forced`). */
  showNewGuideByTask(forced = false): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    if (!task || task.isFinished) return false;
    const isNew = this.currTaskId !== task.id;
    this.isDoneHere ||= isNew && this.waitingTaskId !== task.id;
    if (isNew ? this.putsOff(task.id) : this.isUnderWay) return false;
    if (isNew) return this.begin(task.id);
    const step = forced && task.guide;
    if (step) this.showNewGuide(step);
    return Boolean(step);
  }

  /** For the next goal of the story, which asks for the main task. False where the goal's own link leads further. */
  showNewGuideByGoal(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    const first = task && !task.isFinished && GuideConfig.getGuideDataByTask(task.id);
    if (first && this.waitsForArmy) {
      say(3836);
      return true;
    }
    const isNews = first && first.chatBox > 0 && !this.heard.has(first.step);
    return !!first && (isNews || task.mode !== byStage) && this.begin(task.id);
  }

  private begin(task: number): boolean {
    const first = this.adopt(task);
    // The run of the task before, which is done, would stand for ever.
    if (!first && this.untaughtTaskId !== task && this.currStep?.missionId) this.setCurrStepId();
    this.untaughtTaskId = first ? undefined : task;
    return !!first && this.start(this.beginningOf(first), false);
  }

  /** From now on the main task's run does not start by itself. Gives its first step. */
  private adopt(task = 0): GuideVo | undefined {
    const first = GuideConfig.getGuideDataByTask(task);
    this.waitingTaskId = undefined;
    this.currTaskId = first && task;
    return first;
  }

  /** Nobody says the same thing twice, nor what has been done already. */
  private beginningOf(first: GuideVo): number | undefined {
    const way = this.wayFrom(first);
    if (way && isBusyAt(way)) return undefined;
    return this.heard.has(first.step) ? way?.step : first.step;
  }

  /**
   * The city's line names a reward of the story: the finger leads to that, and the lesson begins when it is fetched. One that
   * sends an army waits until somebody is at home.
   */
  private putsOff(task: number): boolean {
    const story = modelOf(ControllerConst.Plot);
    const isInStory = App.ViewManager.isOpen(ViewConst.PlotView);
    const leadsToStory = !isInStory && story?.isLeading && story.hasReward;
    if (!isInStory && !leadsToStory && !this.waitsForArmy) return false;
    const isTold = !leadsToStory || this.waitingTaskId === task;
    this.waitingTaskId = task;
    this.currTaskId = undefined;
    if (!isTold) this.start(stepOfPlotReward, false);
    return true;
  }

  /**
   * Leads a lord who has left the lesson of the main task back to its way, a few times. True if it does. Nobody speaks again:
   * the words would cover the city, and take a tap that is meant for it.
   */
  resumeTask(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    if (!task || task.isFinished || this.currStep || this.isUnderWay || this.currTaskId !== task.id) return false;
    const way = this.wayFrom(GuideConfig.getGuideDataByTask(task.id));
    if (!way || this.getIsGetTaskReward(way.step) || isBusyAt(way) || !this.mayReturnTo(way)) return false;
    this.leadTo(way);
    return true;
  }

  /** The player has chosen what he does next. */
  showNewGuideByPlotId(target: number, forced = false): boolean {
    this.adopt(modelOf(ControllerConst.Mission)?.getCurAgencyTask()?.id);
    const first = GuideConfig.getGuideData(this.plotStepIds.get(target));
    return !!first && this.start(this.beginningOf(first), forced, { currPlotId: target });
  }

  showNewGuideByPlotView(): boolean {
    return this.start(stepOfPlotView, false);
  }

  showNewGuideByGuideYouPlayId(step: number | undefined, forced = false): boolean {
    return this.start(step, forced, { currPlotId: undefined, currTaskId: undefined });
  }

  showNewGuideByPostOpened(step: number | undefined, forced = false): boolean {
    return this.showNewGuideByGuideYouPlayId(step, forced);
  }

  showNewGuideByUnlockId(step: number | undefined, forced = false): boolean {
    return this.showNewGuideByGuideYouPlayId(step, forced);
  }

  showNewGuideByZJRebelGo(step: number | undefined, forced = false): boolean {
    return this.start(step, forced, { currPlotId: undefined });
  }

  private start(
    step: number | undefined,
    forced: boolean,
    owner?: { currPlotId: number | undefined; currTaskId?: undefined },
  ): boolean {
    if (!GuideConfig.getGuideData(step)) return false;
    if (owner) this.currPlotId = owner.currPlotId;
    if (owner && 'currTaskId' in owner) this.currTaskId = undefined;
    this.showNewGuide(step, forced);
    return true;
  }

  /** Called whenever a view closes. With the next frame: the view, or its whole scene, is only half gone by now. */
  showCloseGuideByStep(): void {
    if (this.currPlotId === firstTarget) App.TimerManager.doFrame(1, 1, this.showNewGuideAgain, this);
    if (this.waitingTaskId) App.TimerManager.doFrame(1, 1, this.beginWaitingTask, this);
  }

  private beginWaitingTask(): void {
    if (this.waitingTaskId) this.showNewGuideByTask();
  }

  /** Called whenever the story has changed. */
  checkTagFinish(): void {
    const target = this.currPlotId;
    if (!target || !PLOT_OVER_ID.has(target) || !modelOf(ControllerConst.Plot)?.isTagFinish(target)) return;
    this.setCurrStepId();
    this.currPlotId = undefined;
    this.hideFinger();
  }
}
