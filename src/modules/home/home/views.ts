import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { HomeBottomView } from './bottom/HomeBottomView.ts';
import { HomeBaseView } from './HomeBaseView.ts';
import { HomeHeadView } from './head/HomeHeadView.ts';
import { HomeUIView } from './overlay/HomeUIView.ts';
import { HomeActIconView } from './signs/HomeActIconView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HomeBase]: HomeBaseView;
    [ViewConst.HomeHead]: HomeHeadView;
    [ViewConst.HomeBottom]: HomeBottomView;
    [ViewConst.HomeActIconView]: HomeActIconView;
    [ViewConst.HomeUi]: HomeUIView;
  }
}

const { FIXED_UI, GAME, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.HomeBase, { HomeBaseView }, GAME],
  [ViewConst.HomeHead, { HomeHeadView }, FIXED_UI],
  [ViewConst.HomeBottom, { HomeBottomView }, FIXED_UI],
  [ViewConst.HomeActIconView, { HomeActIconView }, UI_Popup],
  [ViewConst.HomeUi, { HomeUIView }, GAME],
];
