import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { GodsuitGMView } from './bonuses/GodsuitGMView.ts';
import type { GodsuitStarView } from './bonuses/GodsuitStarView.ts';
import { GsGmStarView } from './bonuses/GsGmStarView.ts';
import type { GodsuitMakeView } from './composing/GodsuitMakeView.ts';
import { GodsuitMainView } from './GodsuitMainView.ts';
import { GodsuitUpgradeView } from './growing/GodsuitUpgradeView.ts';
import { GodsuitWashView } from './growing/GodsuitWashView.ts';
import { GodsuitDetailView } from './wearing/GodsuitDetailView.ts';
import { GodsuitMyView } from './wearing/GodsuitMyView.ts';
import type { GodsuitPackView } from './wearing/GodsuitPackView.ts';
import { GodsuitPerView } from './wearing/GodsuitPerView.ts';
import type { GodsuitView } from './wearing/GodsuitView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GodsuitMainView]: GodsuitMainView;
    [ViewConst.GodsuitView]: GodsuitView;
    [ViewConst.GodsuitMakeView]: GodsuitMakeView;
    [ViewConst.GodsuitPackView]: GodsuitPackView;
    [ViewConst.GsGmStarView]: GsGmStarView;
    [ViewConst.GodsuitGMView]: GodsuitGMView;
    [ViewConst.GodsuitStarView]: GodsuitStarView;
    [ViewConst.GodsuitDetailView]: GodsuitDetailView;
    [ViewConst.GodsuitMyView]: GodsuitMyView;
    [ViewConst.GodsuitPerView]: GodsuitPerView;
    [ViewConst.GodsuitUpgradeView]: GodsuitUpgradeView;
    [ViewConst.GodsuitWashView]: GodsuitWashView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.GodsuitMainView, { GodsuitMainView }, UI_Main],
  [ViewConst.GsGmStarView, { GsGmStarView }, UI_Main],
  [ViewConst.GodsuitDetailView, { GodsuitDetailView }, UI_Main],
  [ViewConst.GodsuitMyView, { GodsuitMyView }, UI_Main],
  [ViewConst.GodsuitPerView, { GodsuitPerView }, UI_Popup],
  [ViewConst.GodsuitUpgradeView, { GodsuitUpgradeView }, UI_Main],
  [ViewConst.GodsuitWashView, { GodsuitWashView }, UI_Main],
];
