import { isInReach, isOn } from '#common/game/places.ts';
import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { type TouchEvent, toStage } from '#engine/input/touch.ts';
import { wholeStage } from '#engine/layout/furniture/place.ts';
import { App } from '#framework/App.ts';
import type { FingerRegistry } from '../fingers/FingerRegistry.ts';

/**
 * Lets nothing but the control of a forced step be touched. It never locks the player in: while he can't get at that
 * control, every touch goes through.
 */
export class GuideFingerShield extends Group {
  stepId: number | undefined;
  private fingerId = 0;

  constructor(private readonly registry: FingerRegistry) {
    super();
    assign<GuideFingerShield>(this, wholeStage);
    this.on('touchBegin', this.onTouch, this);
  }

  setData(step: number, finger: number): void {
    this.stepId = step;
    this.fingerId = finger;
  }

  getFingerId(): number {
    return this.fingerId;
  }

  /** The control, while the shield keeps the player to it. */
  get guarded(): Part | undefined {
    const control = this.onStage ? this.registry.controlOf(this.fingerId) : undefined;
    return control && isInReach(control) ? control : undefined;
  }

  /** A control without a callback gets the touch itself. */
  override takesTouch(x: number, y: number): boolean {
    const { guarded } = this;
    if (!guarded) return false;
    const point = toStage(this, x, y);
    return !isOn(guarded, point.x, point.y) || this.registry.callbackOf(guarded, this.fingerId) !== undefined;
  }

  private onTouch({ stageX, stageY }: TouchEvent): void {
    const { guarded } = this;
    if (guarded && isOn(guarded, stageX, stageY)) this.registry.callbackOf(guarded, this.fingerId)?.();
    else Toast.showTipsDownToUp(App.tr(3317));
  }

  takeOff(): void {
    this.stepId = undefined;
    this.fingerId = 0;
    this.removeFromParent();
  }
}
