import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { PirateAttackDetailView } from './PirateAttackDetailView.ts';
import { PirateView } from './PirateView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PirateView]: PirateView;
    [ViewConst.PirateAttack]: PirateAttackDetailView;
  }
}

const { UI_Main } = LayerManager;

export const views: ViewList = [
  [ViewConst.PirateView, { PirateView }, UI_Main],
  [ViewConst.PirateAttack, { PirateAttackDetailView }, UI_Main],
];
