import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { GuideYouPlayView } from './GuideYouPlayView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GuideYouPlay]: GuideYouPlayView;
  }
}

export const views: ViewList = [[ViewConst.GuideYouPlay, { GuideYouPlayView }, LayerManager.UI_Main]];
