import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { GuideFightView } from './battle/GuideFightView.ts';
import { GuideStoryView } from './battle/GuideStoryView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FightGuide]: GuideFightView;
    [ViewConst.GuideStory]: GuideStoryView;
  }
}

export const views: ViewList = [
  [ViewConst.FightGuide, { GuideFightView }, LayerManager.UI_Tips],
  [ViewConst.GuideStory, { GuideStoryView }, LayerManager.UI_Popup],
];
