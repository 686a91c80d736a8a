import { isCovered, isSeen, layerOf, middleOf } from '#common/game/places.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { clock } from '#engine/clock.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BaseClass } from '#framework/kit/BaseClass.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { GuideFingerItem } from './overlays/GuideFingerItem.ts';
import type { GuideFingerShield } from './overlays/GuideFingerShield.ts';
import { GuideSmallTipsView } from './overlays/GuideSmallTipsView.ts';
import { liesFree, otherTurns, type Turn } from './overlays/turns.ts';

/** Milliseconds: so in every frame. */
const followInterval = 10;
/** Milliseconds after which the hand looks again what it covers: lists move, and rows come. */
const lookInterval = 500;
/** Controls that fade in, and can't be tapped before. */
const fadingIn: readonly number[] = [GuideConst.hero_show_btn, GuideConst.hero_onadvance_btn];
/** The tips of these stand by the map that holds them. */
const posts: readonly number[] = ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const).map((n) => GuideConst[`embattle_select_${n}`]);

/** Finger, tip and shield: one of each, which moves from layer to layer. Screens borrow them for hints of their own. */
export class GuideOverlays extends BaseClass {
  guideFinger: GuideFingerItem | undefined;
  newGuideSmallTip: GuideSmallTipsView | undefined;
  guideFingerShield: GuideFingerShield | undefined;
  /** When the player last did something, by `clock.now`. */
  breakTime = Number.NEGATIVE_INFINITY;

  /** Counts the calls of `whenOnLayer`. */
  private lastCall = 0;

  resetBreakTime(): void {
    this.breakTime = clock.now();
  }

  getLayer(control: Part): Group | undefined {
    return layerOf(control);
  }

  /** A finger without a step. With `disappear` it goes at the next touch; `along`: the finger id for which it stands. */
  setFingerInUi(control: Part, disappear = false, along?: number): void {
    this.whenOnLayer(control, (layer) => {
      this.hideGudieFinger();
      const finger = this.putFinger(layer, undefined, control);
      finger.disappear = disappear;
      finger.setAlong(along);
    });
  }

  /**
   * At once, or with the next frame: a list takes a row off its layer while it fills it. What was asked for since comes in its
   * place.
   */
  protected whenOnLayer(control: Part, act: (layer: Group) => void): void {
    const call = ++this.lastCall;
    const attempt = () => {
      const layer = layerOf(control);
      if (layer && call === this.lastCall) act(layer);
      return layer;
    };
    if (!attempt()) App.TimerManager.doFrame(1, 1, attempt, control);
  }

  /** A tip without a step. It keeps `offX` and `offY` from the control of a free finger, or stands at `x` and `y`. */
  setTipInUi(control: Part, text?: string, offX?: number, offY?: number, x?: number, y?: number): void {
    const layer = layerOf(control);
    if (!layer) return;
    const tip = this.putTip(layer);
    tip.setText(text || (TipsConfig.getHintContent(2) ?? ''));
    if (x) tip.x = x;
    if (y) tip.y = y;
    tip.setOffPos(offX, offY);
  }

  setDir(direction: number): void {
    this.guideFinger?.setDir(direction);
  }

  protected putFinger(layer: Group, step: number | undefined, control: Part): GuideFingerItem {
    this.guideFinger ??= new GuideFingerItem();
    const finger = layer.add(this.guideFinger);
    finger.setData(step, control);
    // Its control may be half made just now: the first tick shows it.
    finger.visible = false;
    if (finger.parent) this.startFingerTick();
    return finger;
  }

  protected putTip(layer: Group): GuideSmallTipsView {
    this.newGuideSmallTip ??= new GuideSmallTipsView();
    this.newGuideSmallTip.visible = !this.guideFinger?.parent;
    return layer.add(this.newGuideSmallTip);
  }

  /** The shield stays. */
  hideGudieFinger(): void {
    this.guideFinger?.takeOff();
    this.newGuideSmallTip?.takeOff();
  }

  hideFinger(): void {
    this.hideGudieFinger();
    this.guideFingerShield?.takeOff();
  }

  /** Any touch takes the finger off, unless a shield keeps the player to it or a popup of the queue is showing. */
  onStageTouched(): void {
    this.resetBreakTime();
    const finger = this.guideFinger;
    if (!finger?.parent || !(App.ViewManager.isOpen(ViewConst.Fight) || SequeneceUtils.getIsSequeneceFree())) return;
    const isForced = finger.stepData && this.guideFingerShield?.parent;
    if (!finger.disappear && (!finger.visible || isForced)) return;
    this.hideGudieFinger();
  }

  // ---- following the control ----

  /** The timer belongs to the finger: it runs exactly while that is up. */
  private readonly follow = (): void => this.posTick();

  startFingerTick(): void {
    const { TimerManager: timers } = App;
    if (!timers.isExists(this.follow, this.guideFinger))
      timers.doTimer(followInterval, 0, this.follow, this.guideFinger);
  }

  endFingerTick(): void {
    App.TimerManager.remove(this.follow, this.guideFinger);
  }

  posTick(): void {
    const finger = this.guideFinger;
    const control = finger?.getFingerUi();
    const middle = control?.onStage && middleOf(control);
    // Asked last: a list that is arranged for its middle may withdraw the control, and take the finger off.
    const layer = finger?.parent;
    if (!layer || !control || !middle) {
      this.hideGudieFinger();
      this.endFingerTick();
      return;
    }
    const id = finger.getFingerId() ?? finger.along ?? 0;
    const offset = GuideConst.getGuideFUiPos(id);
    // The player taps where the finger is, so no offset may lead it off its control.
    const aside = Math.min(offset.x, control.width / 4);
    const placeOf = ({ side: [across, down] }: Turn): Point => {
      // The hand begins at the near edge of a button, and leaves its word to be read.
      const edge = { x: across * Math.min(0.35 * control.width, 50), y: down * Math.min(0.35 * control.height, 22) };
      return toLocal(layer, middle.x + aside + edge.x, middle.y + offset.y + edge.y);
    };
    const { x, y } = placeOf(finger.turn);
    // Hidden, it outlasts the touch that closes what lies over its control.
    const isReady = isSeen(control) && !isCovered(control) && (!fadingIn.includes(id) || control.alpha === 1);
    finger.visible = isReady;

    const tip = this.newGuideSmallTip;
    if (tip?.parent) {
      const origin = posts.includes(id) && control.parent && toStage(control.parent);
      const from = origin ? toLocal(tip.parent, origin.x, origin.y) : { x, y };
      const above = from.y + (finger.stepData?.tipY ?? tip.offY);
      // At the upper edge the words would lie on the control itself.
      const below = toLocal(tip.parent, middle.x, middle.y + control.height / 2).y + tip.height / 2 + 8;
      tip.moveTo(from.x + (finger.stepData?.tipX ?? tip.offX), above < tip.height / 2 ? below : above);
      tip.visible = finger.visible;
    }
    const isFree = (turn: Turn) => liesFree(finger.lie(turn, placeOf(turn)), control, tip);
    if (isReady && clock.now() >= finger.looksAgain) {
      finger.looksAgain = clock.now() + lookInterval;
      finger.lain = [finger.turn, ...otherTurns].find(isFree) ?? finger.turn;
    }
    finger.lie(finger.lain, placeOf(finger.lain));
  }
}
