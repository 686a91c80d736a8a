import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewClass } from '#framework/view/Views.ts';
import { HomeBottomView } from './bottom/HomeBottomView.ts';
import { HomeActIconView } from './events/HomeActIconView.ts';
import { HomeBaseView } from './HomeBaseView.ts';
import { HomeHeadView } from './head/HomeHeadView.ts';
import { HomeUIView } from './overlay/HomeUIView.ts';

const { GAME, FIXED_UI, UI_Main } = LayerManager;

/** All that the player sees of his city, each with the layer on which it stands. A name without a class is left out. */
const views: readonly (readonly [id: number, view: ViewClass, layer: Group])[] = [
  [ViewConst.PreviewDetail, 'PreviewDetailView', UI_Main],
  [ViewConst.HomeBase, { HomeBaseView }, GAME],
  [ViewConst.HomeHead, { HomeHeadView }, FIXED_UI],
  [ViewConst.HomeBottom, { HomeBottomView }, FIXED_UI],
  [ViewConst.HomeActIconView, { HomeActIconView }, FIXED_UI],
  [ViewConst.HomeUi, { HomeUIView }, GAME],
];

export function registerViews(controller: BaseController): void {
  for (const [id, view, layer] of views) App.ViewManager.register(id, view, controller, layer);
}
