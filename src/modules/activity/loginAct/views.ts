import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import type { LoginActView } from './LoginActView.ts';
import { LoginGiveHeroView } from './teasers/LoginGiveHeroView.ts';
import { LvBuView } from './teasers/LvBuView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LoginAct]: LoginActView;
    [ViewConst.LoginGiveHero]: LoginGiveHeroView;
    [ViewConst.LvBuView]: LvBuView;
  }
}

export const views: ViewList = [
  [ViewConst.LoginGiveHero, { LoginGiveHeroView }, LayerManager.UI_Main],
  [ViewConst.LvBuView, { LvBuView }, LayerManager.UI_Main],
];
