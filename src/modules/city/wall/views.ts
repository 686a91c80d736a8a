import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { CityDefendView } from './CityDefendView.ts';
import { CityTipsView } from './CityTipsView.ts';
import { TrapMainView } from './TrapMainView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CityDefendView]: CityDefendView;
    [ViewConst.CityTipsView]: CityTipsView;
    [ViewConst.TrapMainView]: TrapMainView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.CityDefendView, { CityDefendView }, UI_Popup],
  [ViewConst.CityTipsView, { CityTipsView }, UI_Popup],
  [ViewConst.TrapMainView, { TrapMainView }, UI_Popup],
];
