import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { OverView } from './OverView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.OverView]: OverView;
  }
}

export const views: ViewList = [[ViewConst.OverView, { OverView }, LayerManager.UI_Popup]];
