import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { stage } from '#engine/display/Stage.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { pools } from '../look/pools.ts';

/** A ring spreads from where the finger came down. */
export function addClickEff({ stageX, stageY }: TouchEvent): void {
  if (!App.MCUtils) return;
  const spot = assign(pools.popGroup(), { x: stageX, y: stageY, touchEnabled: false, touchChildren: false });
  stage.add(spot);
  App.MCUtils.addUIEffect(spot, 'jiemian_dianji', 0, 0, 1, { onComplete: () => pools.pushGroup(spot) });
}

let strip: Image | undefined;

/** Stages that are more than twice as high as wide belong to phones with a notch: puts a strip behind it, or takes it away. */
export function adapterDeal(): void {
  if (stage.width / stage.height >= 0.5) {
    strip?.removeFromParent();
    return;
  }
  strip ??= assign(new Image('common_bt_dataitou_png'), { height: 55, top: 0, centerX: 0 });
  if (strip.parent !== LayerManager.UI_Tips) LayerManager.UI_Tips.add(strip);
}
