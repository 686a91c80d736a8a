import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { DevicesComposeView } from './growth/DevicesComposeView.ts';
import type { DevicesRecView } from './growth/DevicesRecView.ts';
import { DevicesSuitView } from './growth/DevicesSuitView.ts';
import { DevicesUpgradeView } from './growth/DevicesUpgradeView.ts';
import { DevicesUpSuccView } from './growth/DevicesUpSuccView.ts';
import { DevicesDetailView } from './yard/DevicesDetailView.ts';
import { DevicesMainView } from './yard/DevicesMainView.ts';
import { DevicesMyView } from './yard/DevicesMyView.ts';
import type { DevicesPackView } from './yard/DevicesPackView.ts';
import type { DevicesView } from './yard/DevicesView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DevicesMainView]: DevicesMainView;
    [ViewConst.DevicesView]: DevicesView;
    [ViewConst.DevicesPackView]: DevicesPackView;
    [ViewConst.DevicesRecView]: DevicesRecView;
    [ViewConst.DevicesSuitView]: DevicesSuitView;
    [ViewConst.DevicesDetailView]: DevicesDetailView;
    [ViewConst.DevicesMyView]: DevicesMyView;
    [ViewConst.DevicesUpgradeView]: DevicesUpgradeView;
    [ViewConst.DevicesUpSuccView]: DevicesUpSuccView;
    [ViewConst.DevicesComposeView]: DevicesComposeView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.DevicesMainView, { DevicesMainView }, UI_Main],
  [ViewConst.DevicesSuitView, { DevicesSuitView }, UI_Main],
  [ViewConst.DevicesDetailView, { DevicesDetailView }, UI_Main],
  [ViewConst.DevicesMyView, { DevicesMyView }, UI_Main],
  [ViewConst.DevicesUpgradeView, { DevicesUpgradeView }, UI_Main],
  [ViewConst.DevicesUpSuccView, { DevicesUpSuccView }, UI_Popup],
  [ViewConst.DevicesComposeView, { DevicesComposeView }, UI_Main],
];
