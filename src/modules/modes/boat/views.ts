import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BoatraceMainView } from './BoatraceMainView.ts';
import type { BoatraceView } from './race/BoatraceView.ts';
import { BoatraceBannerView } from './results/BoatraceBannerView.ts';
import { BoatraceResultView } from './results/BoatraceResultView.ts';
import type { BoatraceRewardView } from './results/BoatraceRewardView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BoatraceMainView]: BoatraceMainView;
    [ViewConst.BoatraceView]: BoatraceView;
    [ViewConst.BoatraceRewardView]: BoatraceRewardView;
    [ViewConst.BoatraceResultView]: BoatraceResultView;
    [ViewConst.BoatraceBannerView]: BoatraceBannerView;
  }
}

const { UI_Main, FIXED_UI } = LayerManager;

export const views: ViewList = [
  [ViewConst.BoatraceMainView, { BoatraceMainView }, UI_Main],
  [ViewConst.BoatraceResultView, { BoatraceResultView }, UI_Main],
  [ViewConst.BoatraceBannerView, { BoatraceBannerView }, FIXED_UI],
];
