import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { GuideFingerDir } from '#framework/ids/GuideConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { GuideConfig } from '../GuideConfig.ts';
import type { GuideVo } from '../GuideVo.ts';
import { type Turn, turns, usual } from './turns.ts';

const tapping = 'sg_jmtx_szdj_sa_001';

/** The hand that points, with its tip at `x` and `y`. Without a step it is a free finger: a hint of some screen. */
export class GuideFingerItem extends Group {
  override touchEnabled = false;
  override touchChildren = false;
  stepData: GuideVo | undefined;
  /** The finger goes with the next touch. */
  disappear = false;
  /** The finger id for which a free finger stands, so that its owner knows it again. */
  along: number | undefined;
  /** As its direction says, and as it lies where that would cover something. */
  turn = usual;
  lain = usual;
  /** When it looks for such a turn again, by `clock.now`. */
  looksAgain = 0;
  private fingerUi: Part | undefined;

  constructor() {
    super();
    this.name = 'guideFinger';
    this.inLayout = false;
    this.width = 0;
    this.height = 0;
    // The hand is drawn pointing to the upper left; unturned, the finger points to the upper right.
    this.on('added', () => App.SkeletonUtils?.addUIEffect(this, tapping, 0, 0, -1, { scaleX: -1 }));
  }

  setData(step: number | undefined, control: Part): void {
    this.stepData = GuideConfig.getGuideData(step);
    this.fingerUi = control;
    this.setDir(this.stepData ? this.stepData.direction : GuideFingerDir.RightTop);
  }

  /** An unknown direction leaves it as it is. */
  setDir(direction: number | undefined): void {
    if (direction === GuideFingerDir.Not) this.takeOff();
    else this.setTurn(turns[direction ?? -1] ?? this.turn);
  }

  setTurn(turn: Turn): void {
    this.turn = this.lain = turn;
    this.looksAgain = 0;
    this.lie(turn, this);
  }

  lie({ scaleX, scaleY, rotation }: Turn, { x, y }: Point): this {
    return assign<GuideFingerItem>(this, { scaleX, scaleY, rotation, x, y }) as this;
  }

  getFingerId(): number | undefined {
    return this.stepData?.fingerId;
  }

  getFingerUi(): Part | undefined {
    return this.fingerUi;
  }

  setAlong(finger: number | undefined): void {
    this.along = finger;
  }

  /** Takes the finger off. It can be put up again afterwards. */
  takeOff(): void {
    this.removeFromParent();
    App.NewGuideManager?.endFingerTick();
    this.stepData = undefined;
    this.fingerUi = undefined;
    this.visible = false;
    this.disappear = false;
    this.along = undefined;
  }

  /** Frees the finger for good, with its animation. */
  release(): void {
    this.takeOff();
    this.destroy();
  }
}
