import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import type { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { runAction } from '#modules/build/build/ring/runAction.ts';
import { ring } from '#modules/build/build/showData.ts';
import { BuildActionLayerSkin } from './BuildActionLayerSkin.ts';
import { ItemBuildActionView } from './ItemBuildActionView.ts';

/** Between the middles of two buttons. */
const step = 94;
/** The outer buttons stand higher, so that all lie round the building. */
const lift = 28 / (2 * step) ** 2;
/** From one button to the next. */
const delay = 40;

/** Where the middle of a button stands, the one at `index` of `count`. */
function spotOf(index: number, count: number): { x: number; y: number } {
  const aside = (index - (count - 1) / 2) * step;
  return { x: ring.width / 2 + aside, y: 86 - lift * aside ** 2 };
}

/** What the player can do with a building, round its foot. The city's map has one, and shows it for one building after the other. */
export class BuildActionLayerView extends withSkin(Component, BuildActionLayerSkin) {
  override touchEnabled = false;
  private buildData: BuildVo | undefined;
  private btnLists: readonly BuildActionType[] = [];
  /** Buttons, one for each place of the ring. They are kept for the next building. */
  private btnsPool: ItemBuildActionView[] = [];
  private whichLocal = 0;
  private ground = 1;

  setCurData(building: BuildVo, actions: readonly BuildActionType[]): void {
    this.make();
    this.buildData = building;
    this.btnLists = actions;
    for (const [index, action] of actions.entries()) {
      const button = this.btnsPool[index] ?? this.newButton();
      button.visible = false;
      assign(button, spotOf(index, actions.length));
      button.setBtnData(action, building);
    }
    for (const button of this.btnsPool.slice(actions.length)) this.hideButton(button);
    this.surround(building);
  }

  /** The part of the map below its buttons. */
  get buttonsBox(): Rect {
    const width = step * this.btnLists.length;
    return { x: this.x + (ring.width - width) / 2, y: this.y + 30, width, height: ring.height - 30 };
  }

  private newButton(): ItemBuildActionView {
    const button = this.add(new ItemBuildActionView());
    button.inLayout = false;
    button.setClickedHandler((action) => this.buildData && runAction(action, this.buildData));
    this.btnsPool.push(button);
    return button;
  }

  /** The light lies on the ground of the building. */
  private surround({ showData }: BuildVo): void {
    if (!showData) return;
    const { at, ground } = showData;
    // Wider than the building, which stands on it.
    this.ground = ground * 1.15;
    assign(this.yuanImg, { x: at[0], y: at[1] });
  }

  getCurData(): BuildVo | undefined {
    return this.buildData;
  }

  /** The place of the building for which it opens. */
  setWhichLocal(place: number): void {
    this.whichLocal = place;
  }

  isBuildActionVisible(place: number): boolean {
    return this.visible && this.whichLocal === place;
  }

  getBtnByType(action: BuildActionType): ItemBuildActionView | undefined {
    return this.btnsPool.find((button) => button.getType() === action);
  }

  get lastButton(): ItemBuildActionView | undefined {
    return this.btnsPool[this.btnLists.length - 1];
  }

  /** The light on the building's ground. It has a place on the map, so the map takes it into a layer below the buildings. */
  getYuanImg(): Image {
    this.make();
    return this.yuanImg;
  }

  setVisibleState(shows: boolean): void {
    this.getYuanImg().visible = shows;
    this.make();
    this.stop();
    if (shows) this.appear();
    else for (const button of this.btnsPool) this.hideButton(button);
    this.visible = shows;
  }

  showAtOnce(): void {
    this.stop();
    for (const button of this.btnsPool.slice(0, this.btnLists.length))
      assign(button, { visible: true, alpha: 1, scale: 1 });
  }

  private hideButton(button: ItemBuildActionView): void {
    button.newGudieCancel();
    button.visible = false;
  }

  private appear(): void {
    const { yuanImg, ground } = this;
    assign(yuanImg, { alpha: 0, scale: 0.7 * ground });
    Tween.get(yuanImg)
      .to({ scale: 1.02 * ground, alpha: 0.75 }, 150, Ease.quadOut)
      .to({ alpha: 1 }, 50)
      .to({ scale: ground }, 300);
    const entrance = Tween.get(this);
    for (const index of this.btnLists.keys()) entrance.wait(delay).call(() => this.btnsPool[index]?.showTx());
  }

  private stop(): void {
    Tween.remove(this);
    Tween.remove(this.yuanImg);
    for (const button of this.btnsPool) button.stopTx();
  }

  release(): void {
    this.stop();
    for (const button of this.btnsPool) button.destroy();
    this.btnsPool = [];
  }

  override destroy(): void {
    this.release();
    super.destroy();
  }
}
