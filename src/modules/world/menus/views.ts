import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { PlayerCityInfoMeView } from './cards/PlayerCityInfoMeView.ts';
import { PlayerCityInfoView } from './cards/PlayerCityInfoView.ts';
import { DetectInquiryView } from './dialogs/DetectInquiryView.ts';
import { TeamAttackView } from './dialogs/TeamAttackView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DetectInquiry]: DetectInquiryView;
    [ViewConst.TeamAttack]: TeamAttackView;
    [ViewConst.PlayerCityInfo]: PlayerCityInfoView;
    [ViewConst.PlayerCityMeInfo]: PlayerCityInfoMeView;
  }
}

const { UI_Popup } = LayerManager;

export const menuViews: ViewList = [
  [ViewConst.DetectInquiry, { DetectInquiryView }, UI_Popup],
  [ViewConst.TeamAttack, { TeamAttackView }, UI_Popup],
  [ViewConst.PlayerCityInfo, { PlayerCityInfoView }, UI_Popup],
  [ViewConst.PlayerCityMeInfo, { PlayerCityInfoMeView }, UI_Popup],
];
