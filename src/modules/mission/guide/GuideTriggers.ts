import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ofLord } from '#framework/ofLord.ts';
import { GuideConfig } from './GuideConfig.ts';
import { GuideReturns } from './GuideReturns.ts';

/** Targets of the story whose run ends as soon as they are reached. */
const PLOT_OVER_ID: ReadonlySet<number> = new Set([304, 601, 705, 903, 1101]);
/** The run of the story's very first target comes back whenever a screen closes. */
const firstTarget = 101;
/** Points at the next target on the screen of a chapter. */
const stepOfPlotView = 9990;

/** Kinds of tasks (`mode`): loads to bring home, and rebels. */
const byArmies: readonly number[] = [13, 84];

/** What starts runs of steps. Each trigger gives whether it has started one. */
export class GuideTriggers extends GuideReturns {
  protected currTaskId: number | undefined;
  protected currPlotId: number | undefined;
  /** Steps by target of the story. */
  protected plotStepIds = new Map<number, number>();
  /** Steps of these with a speech that the player has heard: he needs only the way. */
  @ofLord private accessor heard = new Set<number>();

  /** The main task whose lesson goes on. */
  getCurrTaskId(): number | undefined {
    return this.isUnderWay ? undefined : this.currTaskId;
  }

  /** An army has set out for the main task: there is nothing left to teach, and meanwhile the lord may do something else. */
  private get isUnderWay(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    return byArmies.includes(task?.mode ?? 0) && !!modelOf(ControllerConst.World)?.getTaskMsgList().length;
  }

  /** The run of the main task starts by itself once; after that only when the player asks for it (`forced`). */
  showNewGuideByTask(forced = false): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    if (!task || task.isFinished) return false;
    const first = GuideConfig.getGuideDataByTask(task.id);
    const isNew = this.currTaskId !== task.id;
    if (!isNew && this.isUnderWay) return false;
    this.currTaskId = first && task.id;
    this.isDoneHere ||= isNew;
    const step = isNew ? first?.step : first && forced && task.guide;
    if (step) this.showNewGuide(step);
    return Boolean(step);
  }

  /** Begins the lesson of the main task anew for a lord who has left it, a few times. True if it does. */
  resumeTask(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    const first = task && !task.isFinished && GuideConfig.getGuideDataByTask(task.id);
    if (!first || this.currStep || this.isUnderWay || this.currTaskId !== task.id || !this.mayReturnTo(first))
      return false;
    this.showNewGuide(first.step);
    return true;
  }

  showNewGuideByPlotId(target: number, forced = false): boolean {
    const first = GuideConfig.getGuideData(this.plotStepIds.get(target));
    const isHeard = first?.desc && !first.fingerId && this.heard.has(first.step);
    if (first) this.heard.add(first.step);
    return this.start(isHeard ? first.nextStep : first?.step, forced, { currPlotId: target });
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
