import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { HelpMainView } from '#modules/mission/help/HelpMainView.ts';
import { SetGameView } from './SetGameView.ts';
import { SetTimeView } from './SetTimeView.ts';
import { SetView } from './SetView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SetView]: SetView;
    [ViewConst.SetGameView]: SetGameView;
    [ViewConst.SetGameTimeView]: SetTimeView;
    [ViewConst.HelpMain]: HelpMainView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.SetView, { SetView }, UI_Main],
  [ViewConst.SetGameView, { SetGameView }, UI_Main],
  [ViewConst.SetGameTimeView, { SetTimeView }, UI_Main],
  [ViewConst.HelpMain, { HelpMainView }, UI_Popup],
];
