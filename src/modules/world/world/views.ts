import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { RebelBossView } from './popups/RebelBossView.ts';
import { RebelView } from './popups/RebelView.ts';
import { WorldRedBorderView } from './screen/WorldRedBorderView.ts';
import { WorldView } from './screen/WorldView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WorldBase]: WorldView;
    [ViewConst.WorldRedBorder]: WorldRedBorderView;
    [ViewConst.RebelView]: RebelView;
    [ViewConst.RebelBossView]: RebelBossView;
  }
}

export const views: ViewList = [
  [ViewConst.WorldBase, { WorldView }, LayerManager.GAME],
  [ViewConst.WorldRedBorder, { WorldRedBorderView }, LayerManager.UI_Tips],
  [ViewConst.RebelView, { RebelView }, LayerManager.UI_Main],
  [ViewConst.RebelBossView, { RebelBossView }, LayerManager.UI_Popup],
];
