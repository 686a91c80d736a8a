/*
 * Puts the ranking window on the popup layer and tells the type system which view class its id
 * stands for.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { RankMainView } from './RankMainView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RankMain]: RankMainView;
  }
}

export const views: ViewList = [[ViewConst.RankMain, { RankMainView }, LayerManager.UI_Popup]];
