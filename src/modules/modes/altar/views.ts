import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { AltarView } from './AltarView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.AltarView]: AltarView;
  }
}

export const views: ViewList = [[ViewConst.AltarView, { AltarView }, LayerManager.UI_Main]];
