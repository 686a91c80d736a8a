import { LoginUtil } from '#boot/LoginUtil.ts';
import { assign } from '#engine/assign.ts';
import { registerClass } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';
import { type Stage, stage } from '#engine/display/Stage.ts';
import type { ScaleMode } from '#engine/display/scaling.ts';
import { BaseClass } from '../kit/BaseClass.ts';

/** The stage as screens see it. How it fits the window is the boot's rule, which goes on for the whole run. */
export class StageUtils extends BaseClass {
  readonly designWidth = 640;
  readonly designHeight = 1138;
  /** Holds all layers. */
  private readonly _uiStage = assign(new Group(), {
    name: 'allUILayer',
    width: '100%',
    height: '100%',
    touchEnabled: false,
  } as const);

  constructor() {
    super();
    stage.add(this._uiStage);
  }

  startFullscreenAdaptation(width: number, height: number, resizeCallback?: () => void): void {
    LoginUtil.startFullscreenAdaptation(stage, width, height, resizeCallback);
  }

  getStage(): Stage {
    return stage;
  }

  getUIStage(): Group {
    return this._uiStage;
  }

  getWidth(): number {
    return stage.width;
  }

  getHeight(): number {
    return stage.height;
  }

  /** True in a browser on a desktop: full-screen dialogs keep the design's width, and the city shows beside them. */
  get isOverIpa(): boolean {
    return LoginUtil.isOverIpa;
  }

  get fullDlgWidth(): number {
    return LoginUtil.fullDlgWidth;
  }

  get fullDlgHeight(): number {
    return LoginUtil.designHeight;
  }

  /** Width of a full-screen dialog in this window. */
  getFullDlgWidth(): number {
    return LoginUtil.getFullDlgWidth();
  }

  setScaleMode(mode: ScaleMode): void {
    stage.scaleMode = mode;
  }

  setFrameRate(perSecond: number): void {
    stage.frameRate = perSecond;
  }

  setMaxTouches(count: number): void {
    stage.maxTouches = count;
  }

  setTouchChildren(value: boolean): void {
    stage.touchChildren = value;
  }
}

registerClass('StageUtils', StageUtils);
