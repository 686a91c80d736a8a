import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ActivityDetailView } from './hub/ActivityDetailView.ts';
import { ActivityMainView } from './hub/ActivityMainView.ts';
import { WelfareMainView } from './hub/WelfareMainView.ts';
import { LimitActivityView } from './packs/LimitActivityView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ActivityMain]: ActivityMainView;
    [ViewConst.WelfareMain]: WelfareMainView;
    [ViewConst.ActivityDetail]: ActivityDetailView;
    [ViewConst.LimitActivityView]: LimitActivityView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.WelfareMain, { WelfareMainView }, UI_Main],
  [ViewConst.ActivityMain, { ActivityMainView }, UI_Main],
  [ViewConst.ActivityDetail, { ActivityDetailView }, UI_Popup],
  [ViewConst.LimitActivityView, { LimitActivityView }, UI_Popup],
];
