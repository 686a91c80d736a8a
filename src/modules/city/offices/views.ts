import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { OfficialInteriorDetailView } from './OfficialInteriorDetailView.ts';
import type { OfficialInteriorView } from './OfficialInteriorView.ts';
import { OfficialMainView } from './OfficialMainView.ts';
import type { OfficialMilitaryView } from './OfficialMilitaryView.ts';
import { OfficialSelectView } from './OfficialSelectView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.OfficialMain]: OfficialMainView;
    [ViewConst.OfficialInterior]: OfficialInteriorView;
    [ViewConst.OfficialMilitary]: OfficialMilitaryView;
    [ViewConst.OfficialSelectView]: OfficialSelectView;
    [ViewConst.OfficialInteriorDetail]: OfficialInteriorDetailView;
  }
}

const { UI_Main } = LayerManager;

/** Both lists are pages of the main screen, which registers them. */
export const views: ViewList = [
  [ViewConst.OfficialMain, { OfficialMainView }, UI_Main],
  [ViewConst.OfficialSelectView, { OfficialSelectView }, UI_Main],
  [ViewConst.OfficialInteriorDetail, { OfficialInteriorDetailView }, UI_Main],
];
