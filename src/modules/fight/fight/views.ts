import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { FightView } from './FightView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.Fight]: FightView;
  }
}

export const views: ViewList = [[ViewConst.Fight, { FightView }, LayerManager.UI_Popup]];
