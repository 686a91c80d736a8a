import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ofLord } from '#framework/ofLord.ts';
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

/** Kinds of tasks (`mode`): loads to bring home, and rebels. */
const byArmies: readonly number[] = [13, 84];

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

  /**
   * Leads a lord who has left the lesson of the main task back to its way, a few times. True if it does. Nobody speaks again:
   * the words would cover the city, and take a tap that is meant for it.
   */
  resumeTask(): boolean {
    const task = modelOf(ControllerConst.Mission)?.getCurAgencyTask();
    if (!task || task.isFinished || this.currStep || this.isUnderWay || this.currTaskId !== task.id) return false;
    let way = GuideConfig.getGuideDataByTask(task.id);
    while (way?.chatBox && !way.fingerId) way = GuideConfig.getGuideData(way.nextStep);
    if (!way || this.getIsGetTaskReward(way.step) || isBusyAt(way) || !this.mayReturnTo(way)) return false;
    this.leadTo(way);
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
