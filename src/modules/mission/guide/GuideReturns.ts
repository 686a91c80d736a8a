import { isInReach, isOn } from '#common/game/places.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { letRest } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { placeOfFinger } from './fingers/buildings.ts';
import { GuideConfig } from './GuideConfig.ts';
import { GuideSteps } from './GuideSteps.ts';
import type { GuideVo } from './GuideVo.ts';
import { upright } from './overlays/turns.ts';

/** Milliseconds after the last touch: who was still reading, or tapped twice, has not seen where to go. */
const returning = 3000;
/** So often he is left alone in a window or at another building: for twenty seconds he may be reading. */
const looksToRead = 7;
const looksWhenDone = 3;
/** No lesson has more steps. */
const longest = 12;
/** What refuses him at a step does so again, and then the finger of his quest may know better. */
const mostReturns = 3;

const ringPlace = () => App.ViewManager.getOpenView(ViewConst.HomeBase)?.ringPlace;

/** Leads a player back who has strayed from a lesson. */
export class GuideReturns extends GuideSteps {
  /** How often he was led back from a step. */
  protected readonly returns = new Map<number, number>();
  /** The step at whose control he has touched last. */
  private triedStep: number | undefined;
  private looks = 0;
  /** Where the ring was as he touched something. */
  private ringBefore: number | undefined;
  /** The sign that closes a window, while the finger points there; then whether he has followed it. */
  private wayOut: Part | undefined;
  private isLeaving = false;
  /** Another quest has begun, and he has touched nothing since but popups. */
  protected isDoneHere = false;

  override onStageTouched(x = 0, y = 0): void {
    this.ringBefore = ringPlace();
    this.isLeaving = this.wayOut?.onStage === true && isOn(this.wayOut, x, y);
    this.wayOut = undefined;
    if (SequeneceUtils.getIsSequeneceFree()) this.isDoneHere = false;
    const { currStep } = this;
    const control = this.getFingerUi(currStep?.fingerId ?? 0);
    this.triedStep = control && isOn(control, x, y) ? currStep?.step : undefined;
    this.looks = 0;
    super.onStageTouched(x, y);
    App.TimerManager.remove(this.leadBack, this);
    if (currStep) App.TimerManager.doTimer(returning, 0, this.leadBack, this);
  }

  private leadBack(): void {
    const { currStep } = this;
    const isShown = this.guideFinger?.parent && this.guideFinger.visible;
    // When all is done only the reward waits, and comes with its own finger.
    if (!currStep || isShown || this.getIsGetTaskReward(currStep.step)) {
      App.TimerManager.remove(this.leadBack, this);
      return;
    }
    const isBusy = stage.touches.isDown || !SequeneceUtils.getIsSequeneceFree();
    if (isBusy || App.ViewManager.isOpen(ViewConst.Fight)) return;
    this.looks += 1;
    if (!currStep.fingerId) {
      // What the adviser has to say waits until the city is free.
      if (currStep.chatBox) this.showWayOut();
      return;
    }
    const control = this.getFingerUi(currStep.fingerId);
    if (control && isInReach(control)) {
      // Who has followed the finger, and was refused, needs no second one at the same place.
      if (this.triedStep !== currStep.step) this.showGuideLayer();
    } else if (!this.skipAhead(currStep) && !this.isBusyElsewhere && !this.stepBack(currStep)) this.showWayOut();
  }

  /** His last touch has opened the ring of a building: the city must not leave it before he has chosen. */
  protected get isChoosing(): boolean {
    return ringPlace() !== undefined && ringPlace() !== this.ringBefore;
  }

  private get isBusyElsewhere(): boolean {
    return this.isChoosing && this.looks < looksToRead;
  }

  /** He has come to where the next step is by a way of his own. Buildings share their windows, so there it proves nothing. */
  private skipAhead({ fingerId, nextStep }: GuideVo): boolean {
    const next = GuideConfig.getGuideData(nextStep);
    const control = !placeOfFinger(fingerId) && next?.fingerId && this.getFingerUi(next.fingerId);
    if (!next || !control || !isInReach(control)) return false;
    this.showNewGuide(next.step);
    return true;
  }

  /** The player has closed what the step points at: its way begins again at the nearest control that he can get at. */
  private stepBack(step: GuideVo): boolean {
    let near: GuideVo | undefined = step;
    for (let far = 0; near && far < longest && !this.reaches(near); far++) near = GuideConfig.getStepBefore(near);
    if (!near || !this.reaches(near) || !this.mayReturnTo(step)) return false;
    this.leadTo(near);
    return true;
  }

  /** By itself, so a finger may be on its way: it must not hit what the city moves to. */
  protected leadTo({ step, fingerId }: GuideVo): void {
    if (placeOfFinger(fingerId)) letRest(stage);
    this.showNewGuide(step);
  }

  protected mayReturnTo({ step }: GuideVo): boolean {
    const times = this.returns.get(step) ?? 0;
    this.returns.set(step, times + 1);
    return times < mostReturns;
  }

  /** A building can be shown whenever nothing covers the city. */
  private reaches({ fingerId }: GuideVo): boolean {
    const control = this.getFingerUi(fingerId ?? 0);
    if (control && isInReach(control)) return true;
    return !!placeOfFinger(fingerId) && App.ViewManager.isOpen(ViewConst.HomeBase) && !App.ViewManager.isOtherView();
  }

  private get looksToStay(): number {
    if (this.isLeaving) return 1;
    if (!App.ViewManager.isOtherView()) return 2;
    return this.isDoneHere ? looksWhenDone : looksToRead;
  }

  /** He is in a window, or out in the world, where the lesson has nothing to show. Later lords are there because they want to. */
  private showWayOut(): void {
    if (AvatarUtil.getLevel() >= Number(AvatarConfig.getInitValue('standbyLock'))) return;
    const { ViewManager: views } = App;
    if (this.looks < this.looksToStay) return;
    const wayHome = views.isOpen(ViewConst.WorldBase) && views.getOpenView(ViewConst.HomeBottom)?.city;
    const way = views.isOtherView() ? views.closeSign : wayHome;
    if (!way || !isInReach(way)) return;
    this.wayOut = way;
    this.setFingerInUi(way, true);
    // The hand lies on the frame, and covers neither a tab nor a text of the page.
    if (views.isOtherView()) this.guideFinger?.setTurn(upright);
  }
}
