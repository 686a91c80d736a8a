import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ArmyAddSpeedView } from './ArmyAddSpeedView.ts';
import { ArmyRetreatView } from './ArmyRetreatView.ts';
import { ArmyDetailView } from './detail/ArmyDetailView.ts';
import { WorldQueueView } from './WorldQueueView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WorldQueue]: WorldQueueView;
    [ViewConst.ArmyDetail]: ArmyDetailView;
    [ViewConst.ArmyAddSpeed]: ArmyAddSpeedView;
    [ViewConst.ArmyRetreat]: ArmyRetreatView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const queueViews: ViewList = [
  [ViewConst.WorldQueue, { WorldQueueView }, UI_Main],
  [ViewConst.ArmyDetail, { ArmyDetailView }, UI_Popup],
  [ViewConst.ArmyAddSpeed, { ArmyAddSpeedView }, UI_Popup],
  [ViewConst.ArmyRetreat, { ArmyRetreatView }, UI_Popup],
];
