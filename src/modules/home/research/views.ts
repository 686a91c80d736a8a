import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { TnolyMainView } from './main/TnolyMainView.ts';
import { TnolyResearchView } from './study/TnolyResearchView.ts';
import { TnolySpeedView } from './study/TnolySpeedView.ts';
import { TnolyTreeView } from './tree/TnolyTreeView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TnolyMainView]: TnolyMainView;
    [ViewConst.TnolyTreeView]: TnolyTreeView;
    [ViewConst.TnolyResearchView]: TnolyResearchView;
    [ViewConst.TnolySpeedView]: TnolySpeedView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.TnolyMainView, { TnolyMainView }, UI_Main],
  [ViewConst.TnolyTreeView, { TnolyTreeView }, UI_Main],
  [ViewConst.TnolyResearchView, { TnolyResearchView }, UI_Main],
  [ViewConst.TnolySpeedView, { TnolySpeedView }, UI_Popup],
];
