import { Component, withSkin } from '#engine/layout/Component.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import type { NewGuideManager } from '#modules/mission/guide/NewGuideManager.ts';
import { actionPicture } from './actionPictures.ts';
import { ItemBuildActionSkin } from './ItemBuildActionSkin.ts';

/** The tutorial knows by the building which finger may point at these. */
const hooks = {
  [BuildActionType.CREATE]: 'registeredCreateUi',
  [BuildActionType.LVUP]: 'registeredBuildLvUi',
  [BuildActionType.LVUPSPEED]: 'registeredSpeedLvUi',
  [BuildActionType.TRAIN]: 'registeredTrainLvUi',
  [BuildActionType.ENTER]: 'registeredEnterUi',
  [BuildActionType.CITYTRAP]: 'registeredCitytrapLvUi',
} as const satisfies Partial<Record<BuildActionType, keyof NewGuideManager>>;
/** Actions for which the finger of the tutorial itself can press the button. */
const pressed: readonly BuildActionType[] = [BuildActionType.CREATE, BuildActionType.LVUP, BuildActionType.ENTER];

/** One button of a building's ring. */
export class ItemBuildActionView extends withSkin(Component, ItemBuildActionSkin) {
  private type: BuildActionType | undefined;
  private buildInfo: BuildVo | undefined;
  private clicked: ((action: BuildActionType) => void) | undefined;

  protected override childrenCreated(): void {
    this.anchorX = '50%';
    this.anchorY = '50%';
    this.clickBtn.on('tap', this.onClick, this);
    this.on('removed', () => this.newGudieCancel());
    this.on('added', () => this.visible && this.newGudieCancel(false));
  }

  setBtnData(action: BuildActionType, building: BuildVo): void {
    this.make();
    this.newGudieCancel();
    this.type = action;
    this.buildInfo = building;
    this.clickBtn.face = actionPicture(action, building.id);
    this.newGudieCancel(false);
  }

  getType(): BuildActionType | undefined {
    return this.type;
  }

  setClickedHandler(handler: (action: BuildActionType) => void): void {
    this.clicked = handler;
  }

  private onClick(): void {
    App.NewGuideManager?.onClickedNewGuideFinger(this);
    if (this.type) this.clicked?.(this.type);
  }

  /** Withdraws it from the tutorial, or registers it again. */
  newGudieCancel(cancels = true): void {
    const { type, buildInfo } = this;
    const hook = type && (hooks as Partial<Record<BuildActionType, (typeof hooks)[keyof typeof hooks]>>)[type];
    if (!hook || !buildInfo) return;
    if (pressed.includes(type)) App.NewGuideManager?.[hook](this, buildInfo, !cancels, () => this.onClick());
    else App.NewGuideManager?.[hook](this, buildInfo, !cancels);
  }

  /** Lets the button pop up. */
  showTx(): void {
    this.stopTx();
    this.visible = true;
    this.alpha = 0;
    this.scale = 0.5;
    Tween.get(this).to({ alpha: 1, scale: 1.05 }, 140, Ease.quadOut).to({ scale: 0.98 }, 100).to({ scale: 1 }, 60);
  }

  stopTx(): void {
    Tween.remove(this);
  }
}
