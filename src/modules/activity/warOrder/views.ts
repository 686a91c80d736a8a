import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { WarOrderViewAwardView } from './popups/WarOrderViewAwardView.ts';
import { WarOrderViewHighView } from './popups/WarOrderViewHighView.ts';
import type { WarOrderAwardView } from './tabs/WarOrderAwardView.ts';
import type { WarOrderLvUpView } from './tabs/WarOrderLvUpView.ts';
import type { WarOrderMissionView } from './tabs/WarOrderMissionView.ts';
import type { WarOrderMainView } from './WarOrderMainView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WarOrderMainView]: WarOrderMainView;
    [ViewConst.WarOrderAwardView]: WarOrderAwardView;
    [ViewConst.WarOrderMissionView]: WarOrderMissionView;
    [ViewConst.WarOrderLvUpView]: WarOrderLvUpView;
    [ViewConst.WarOrderViewAwardView]: WarOrderViewAwardView;
    [ViewConst.WarOrderViewHighView]: WarOrderViewHighView;
  }
}

export const views: ViewList = [
  [ViewConst.WarOrderViewAwardView, { WarOrderViewAwardView }, LayerManager.UI_Main],
  [ViewConst.WarOrderViewHighView, { WarOrderViewHighView }, LayerManager.UI_Main],
];
