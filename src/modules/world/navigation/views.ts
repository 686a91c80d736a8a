import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { TheWorldView } from './atlas/TheWorldView.ts';
import { WorldSmallMapView } from './atlas/WorldSmallMapView.ts';
import { CollectPointMainView } from './bookmarks/CollectPointMainView.ts';
import { CollectPointSelView } from './bookmarks/CollectPointSelView.ts';
import { WorldExplainView } from './explain/WorldExplainView.ts';
import { SearchNewView } from './search/SearchNewView.ts';
import { WorldPosKeyBoardView } from './search/WorldPosKeyBoardView.ts';
import { WorldSearchBoardView } from './search/WorldSearchBoardView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SearchNewView]: SearchNewView;
    [ViewConst.WorldPosKeyBoard]: WorldPosKeyBoardView;
    [ViewConst.WorldSearchKeyBoard]: WorldSearchBoardView;
    [ViewConst.CollectPointMain]: CollectPointMainView;
    [ViewConst.CollectPointSel]: CollectPointSelView;
    [ViewConst.WorldSmallMap]: WorldSmallMapView;
    [ViewConst.TheWorld]: TheWorldView;
    [ViewConst.WorldExplainView]: WorldExplainView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const navigationViews: ViewList = [
  [ViewConst.SearchNewView, { SearchNewView }, UI_Popup],
  [ViewConst.WorldPosKeyBoard, { WorldPosKeyBoardView }, UI_Popup],
  [ViewConst.WorldSearchKeyBoard, { WorldSearchBoardView }, UI_Popup],
  [ViewConst.CollectPointMain, { CollectPointMainView }, UI_Popup],
  [ViewConst.CollectPointSel, { CollectPointSelView }, UI_Popup],
  [ViewConst.WorldSmallMap, { WorldSmallMapView }, UI_Main],
  [ViewConst.TheWorld, { TheWorldView }, UI_Main],
  [ViewConst.WorldExplainView, { WorldExplainView }, UI_Popup],
];
