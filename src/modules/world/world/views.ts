import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { RebelBossView } from './popups/RebelBossView.ts';
import { RebelView } from './popups/RebelView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.RebelView]: RebelView;
    [ViewConst.RebelBossView]: RebelBossView;
  }
}

export const views: ViewList = [
  [ViewConst.RebelView, { RebelView }, LayerManager.UI_Main],
  [ViewConst.RebelBossView, { RebelBossView }, LayerManager.UI_Popup],
];
