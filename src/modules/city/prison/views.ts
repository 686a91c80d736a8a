import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { BuySoulView } from './BuySoulView.ts';
import { CaptiveOperateView } from './CaptiveOperateView.ts';
import { HeroRevivalView } from './HeroRevivalView.ts';
import { PrisonMainView } from './PrisonMainView.ts';
import { RedeemHeroView } from './RedeemHeroView.ts';
import { SetupRansomView } from './SetupRansomView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PrisonMain]: PrisonMainView;
    [ViewConst.CaptiveOperateView]: CaptiveOperateView;
    [ViewConst.SetupRansomView]: SetupRansomView;
    [ViewConst.RedeemHeroView]: RedeemHeroView;
    [ViewConst.HeroRevivalView]: HeroRevivalView;
    [ViewConst.BuySoulView]: BuySoulView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [
  [ViewConst.PrisonMain, { PrisonMainView }, UI_Main],
  [ViewConst.CaptiveOperateView, { CaptiveOperateView }, UI_Main],
  [ViewConst.SetupRansomView, { SetupRansomView }, UI_Main],
  [ViewConst.RedeemHeroView, { RedeemHeroView }, UI_Main],
  [ViewConst.HeroRevivalView, { HeroRevivalView }, UI_Main],
  [ViewConst.BuySoulView, { BuySoulView }, UI_Main],
];
