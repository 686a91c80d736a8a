import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { CampNewView } from './CampNewView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CampNew]: CampNewView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [[ViewConst.CampNew, { CampNewView }, UI_Popup]];
