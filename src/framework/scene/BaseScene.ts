import { FunctionID } from '#boot/platform/FunctionID.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '../App.ts';
import { SceneConsts } from '../ids/SceneConsts.ts';
import { later } from '../later.ts';
import { BaseSpriteLayer, BaseUiLayer } from '../view/layers.ts';
import { LayerManager } from './LayerManager.ts';

/** Base of the scenes. Each puts its layers on the stage when it begins, and opens its views. */
export class BaseScene {
  protected readonly _layers: Group[] = [];
  private service: Part | undefined;

  // biome-ignore lint/suspicious/noExplicitAny: each scene says what it takes
  onEnter(..._args: any[]): void {
    const { UI_Tips } = LayerManager;
    const scene = App.SceneManager.getCurrScene();
    if (platform.enableFunc(FunctionID.WXKEFUICON) && scene !== SceneConsts.SELECTSERVER && later.WxKeFuIcon) {
      this.service ??= assign(new later.WxKeFuIcon(), { x: 20, y: 550 });
      UI_Tips.add(this.service);
    }
    if (platform.getName() === PlatformAdapter.douyin && scene === SceneConsts.HOME) showRecorder();
  }

  onExit(): void {
    App.ViewManager.closeAll();
    this.removeAllLayer();
  }

  addLayer(layer: Part): void {
    this.addLayerAt(layer, Number.POSITIVE_INFINITY);
  }

  addLayerAt(layer: Part, index: number): void {
    const holder = holderOf(layer);
    if (!holder) return;
    holder.add(layer, index);
    this._layers.push(layer as Group);
  }

  removeLayer(layer: Part): void {
    const at = this._layers.indexOf(layer as Group);
    if (at < 0) return;
    this._layers.splice(at, 1);
    layer.removeFromParent();
  }

  layerRemoveAllChild(layer: Group): void {
    layer.removeAll();
  }

  removeAllLayer(): void {
    for (const layer of this._layers.toReversed()) {
      if (layer !== LayerManager.FIXED_UI) this.layerRemoveAllChild(layer);
      this.removeLayer(layer);
    }
  }
}

function holderOf(layer: Part): Group | undefined {
  if (layer instanceof BaseSpriteLayer) return stage;
  return layer instanceof BaseUiLayer ? App.StageUtils.getUIStage() : undefined;
}

/** The buttons with which players of one channel record what they play. */
function showRecorder(): void {
  const { GameUtils } = later;
  if (!GameUtils) return;
  if (!GameUtils.mv) GameUtils.initMv();
  const { mv, bj, mving, mvsp, mvst } = GameUtils;
  if (!mv || !bj) return;
  mv.source = mving ? mvsp : mvst;
  LayerManager.UI_Tips.add(mv);
  LayerManager.UI_Tips.add(bj);
}
