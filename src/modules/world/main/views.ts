import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { menuViews } from '../menus/views.ts';
import { navigationViews } from '../navigation/views.ts';
import { queueViews } from '../queue/views.ts';
import { sysCityViews } from '../syscity/views.ts';
import { CampView } from '../world/popups/CampView.ts';
import { RebelBossView } from '../world/popups/RebelBossView.ts';
import { RebelView } from '../world/popups/RebelView.ts';
import { WorldRedBorderView } from './screen/WorldRedBorderView.ts';
import { WorldView } from './screen/WorldView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.WorldBase]: WorldView;
    [ViewConst.WorldRedBorder]: WorldRedBorderView;
    [ViewConst.RebelView]: RebelView;
    [ViewConst.RebelBossView]: RebelBossView;
    [ViewConst.CampView]: CampView;
  }
}

export const views: ViewList = [
  [ViewConst.WorldBase, { WorldView }, LayerManager.GAME],
  [ViewConst.WorldRedBorder, { WorldRedBorderView }, LayerManager.UI_Tips],
  [ViewConst.RebelView, { RebelView }, LayerManager.UI_Main],
  [ViewConst.RebelBossView, { RebelBossView }, LayerManager.UI_Popup],
  [ViewConst.CampView, { CampView }, LayerManager.UI_Main],
  ...menuViews,
  ...queueViews,
  ...navigationViews,
  ...sysCityViews,
];
