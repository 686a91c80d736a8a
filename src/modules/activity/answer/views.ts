import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { AvatarAnswerView } from './AvatarAnswerView.ts';
import { AnswerMainView } from './hall/AnswerMainView.ts';
import { AnswerPageView } from './hall/AnswerPageView.ts';
import { AnswerEndView } from './results/AnswerEndView.ts';
import type { AnswerRankView } from './results/AnswerRankView.ts';
import type { AnswerRewardView } from './results/AnswerRewardView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.AnswerMain]: AnswerMainView;
    [ViewConst.AnswerRankView]: AnswerRankView;
    [ViewConst.AnswerRewardView]: AnswerRewardView;
    [ViewConst.AnswerPage]: AnswerPageView;
    [ViewConst.AnswerEnd]: AnswerEndView;
    [ViewConst.AvatarAnswerView]: AvatarAnswerView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [
  [ViewConst.AnswerMain, { AnswerMainView }, UI_Main],
  [ViewConst.AnswerPage, { AnswerPageView }, UI_Main],
  [ViewConst.AnswerEnd, { AnswerEndView }, UI_Main],
  [ViewConst.AvatarAnswerView, { AvatarAnswerView }, UI_Main],
];
