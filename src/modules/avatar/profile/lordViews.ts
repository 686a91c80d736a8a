import type { Group } from '#engine/display/Group.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewClass } from '#framework/view/Views.ts';
import { AvatarIconSetView } from './heads/AvatarIconSetView.ts';
import { AvatarUnlockView } from './levelUp/AvatarUnlockView.ts';
import { CongratulateLvUpView } from './levelUp/CongratulateLvUpView.ts';
import './levelUp/ItemSysOpenRender.ts';
import { AvatarDetailView } from './lord/AvatarDetailView.ts';
import { AvatarMainView } from './lord/AvatarMainView.ts';
import { RenameView } from './names/RenameView.ts';
import { SignNameView } from './names/SignNameView.ts';
import { OfflineEarnView } from './popups/OfflineEarnView.ts';
import { WxhpMainView } from './popups/WxhpMainView.ts';
import { AvatarProsperityView } from './prosperity/AvatarProsperityView.ts';
import { BuyProsperityView } from './prosperity/BuyProsperityView.ts';
import { AvatarPrestigeView } from './ranks/AvatarPrestigeView.ts';
import { AvatarRankView } from './ranks/AvatarRankView.ts';
import { AvatarTalentView } from './talents/AvatarTalentView.ts';
import { ResetTalentPagView } from './talents/ResetTalentPagView.ts';
import { TalentDetailView } from './talents/TalentDetailView.ts';
import { TalentListView } from './talents/TalentListView.ts';
import { TalentSearchView } from './talents/TalentSearchView.ts';

const { UI_Main, UI_Popup } = LayerManager;

/** Screens about the lord himself: who he is, what he can do, how far he has come. */
export const lordViews: readonly (readonly [id: number, view: ViewClass, layer: Group])[] = [
  [ViewConst.AvatarMain, { AvatarMainView }, UI_Main],
  [ViewConst.AvatarDetailView, { AvatarDetailView }, UI_Main],
  [ViewConst.AvatarIconSetView, { AvatarIconSetView }, UI_Main],
  [ViewConst.RenameView, { RenameView }, UI_Main],
  [ViewConst.SignNameView, { SignNameView }, UI_Main],
  [ViewConst.AvatarRankView, { AvatarRankView }, UI_Main],
  [ViewConst.AvatarPrestigeView, { AvatarPrestigeView }, UI_Main],
  [ViewConst.AvatarProsperityView, { AvatarProsperityView }, UI_Main],
  [ViewConst.BuyProsperityView, { BuyProsperityView }, UI_Main],
  [ViewConst.AvatarTalentView, { AvatarTalentView }, UI_Main],
  [ViewConst.TalentDetailView, { TalentDetailView }, UI_Main],
  [ViewConst.ResetTalentPagView, { ResetTalentPagView }, UI_Main],
  [ViewConst.TalentListView, { TalentListView }, UI_Main],
  [ViewConst.TalentSearchView, { TalentSearchView }, UI_Main],
  [ViewConst.CongratulateLvUpView, { CongratulateLvUpView }, UI_Popup],
  [ViewConst.AvatarUnlockView, { AvatarUnlockView }, UI_Main],
  [ViewConst.OfflineEarn, { OfflineEarnView }, UI_Popup],
  [ViewConst.WxhpMainView, { WxhpMainView }, UI_Main],
];
