import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ResExchangeView } from './exchange/ResExchangeView.ts';
import { SelectedPieceView } from './exchange/SelectedPieceView.ts';
import { SelectedResView } from './exchange/SelectedResView.ts';
import { AvatarIconSetView } from './heads/AvatarIconSetView.ts';
import type { AvatarBoxsListView, AvatarIconsListView, AvatarTitleListView } from './heads/lists.ts';
import { AvatarUnlockView } from './levelUp/AvatarUnlockView.ts';
import { CongratulateLvUpView } from './levelUp/CongratulateLvUpView.ts';
import { AvatarDetailView } from './lord/AvatarDetailView.ts';
import { AvatarMainView } from './lord/AvatarMainView.ts';
import { RenameView } from './names/RenameView.ts';
import { SignNameView } from './names/SignNameView.ts';
import { OfflineEarnView } from './popups/OfflineEarnView.ts';
import { WxhpMainView } from './popups/WxhpMainView.ts';
import { AvatarProsperityView } from './prosperity/AvatarProsperityView.ts';
import { BuyProsperityView } from './prosperity/BuyProsperityView.ts';
import { AvatarPrestigeView } from './ranks/AvatarPrestigeView.ts';
import type { AvatarRankListView } from './ranks/AvatarRankListView.ts';
import type { AvatarRankRewardView } from './ranks/AvatarRankRewardView.ts';
import { AvatarRankView } from './ranks/AvatarRankView.ts';
import { RechargeView } from './recharge/RechargeView.ts';
import { BuyOrderView } from './refills/BuyOrderView.ts';
import { BuyVitView } from './refills/BuyVitView.ts';
import { AvatarTalentView } from './talents/AvatarTalentView.ts';
import { ResetTalentPagView } from './talents/ResetTalentPagView.ts';
import { TalentDetailView } from './talents/TalentDetailView.ts';
import { TalentListView } from './talents/TalentListView.ts';
import { TalentSearchView } from './talents/TalentSearchView.ts';
import type { VipPrivilegeGiftView } from './vip/VipPrivilegeGiftView.ts';
import type { VipPrivilegeIntroduceView } from './vip/VipPrivilegeIntroduceView.ts';
import { VipPrivilegeView } from './vip/VipPrivilegeView.ts';
import type { VipPrivilegeWelfareView } from './vip/VipPrivilegeWelfareView.ts';
import { VipUpgradeView } from './vip/VipUpgradeView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.VipPrivilege]: VipPrivilegeView;
    [ViewConst.VipUpgrade]: VipUpgradeView;
    [ViewConst.Recharge]: RechargeView;
    [ViewConst.ResExchangeView]: ResExchangeView;
    [ViewConst.SelectedResView]: SelectedResView;
    [ViewConst.SelectedPieceView]: SelectedPieceView;
    [ViewConst.BuyVitView]: BuyVitView;
    [ViewConst.BuyOrderView]: BuyOrderView;
    [ViewConst.AvatarMain]: AvatarMainView;
    [ViewConst.AvatarDetailView]: AvatarDetailView;
    [ViewConst.AvatarIconSetView]: AvatarIconSetView;
    [ViewConst.RenameView]: RenameView;
    [ViewConst.SignNameView]: SignNameView;
    [ViewConst.AvatarRankView]: AvatarRankView;
    [ViewConst.AvatarPrestigeView]: AvatarPrestigeView;
    [ViewConst.AvatarProsperityView]: AvatarProsperityView;
    [ViewConst.BuyProsperityView]: BuyProsperityView;
    [ViewConst.AvatarTalentView]: AvatarTalentView;
    [ViewConst.TalentDetailView]: TalentDetailView;
    [ViewConst.ResetTalentPagView]: ResetTalentPagView;
    [ViewConst.TalentListView]: TalentListView;
    [ViewConst.TalentSearchView]: TalentSearchView;
    [ViewConst.CongratulateLvUpView]: CongratulateLvUpView;
    [ViewConst.AvatarUnlockView]: AvatarUnlockView;
    [ViewConst.OfflineEarn]: OfflineEarnView;
    [ViewConst.WxhpMainView]: WxhpMainView;
    // Pages, which the views that hold them register.
    [ViewConst.VipPrivilegeIntroduce]: VipPrivilegeIntroduceView;
    [ViewConst.VipPrivilegeGift]: VipPrivilegeGiftView;
    [ViewConst.VipPrivilegeWelfare]: VipPrivilegeWelfareView;
    [ViewConst.AvatarRankListView]: AvatarRankListView;
    [ViewConst.AvatarRankRewardView]: AvatarRankRewardView;
    [ViewConst.AvatarIconsListView]: AvatarIconsListView;
    [ViewConst.AvatarBoxsListView]: AvatarBoxsListView;
    [ViewConst.AvatarTitleListView]: AvatarTitleListView;
  }
}

const { UI_Main, UI_Popup } = LayerManager;

export const views: ViewList = [
  [ViewConst.VipPrivilege, { VipPrivilegeView }, UI_Main],
  [ViewConst.VipUpgrade, { VipUpgradeView }, UI_Popup],
  [ViewConst.Recharge, { RechargeView }, UI_Popup],
  [ViewConst.ResExchangeView, { ResExchangeView }, UI_Main],
  [ViewConst.SelectedResView, { SelectedResView }, UI_Main],
  [ViewConst.SelectedPieceView, { SelectedPieceView }, UI_Main],
  [ViewConst.BuyVitView, { BuyVitView }, UI_Popup],
  [ViewConst.BuyOrderView, { BuyOrderView }, UI_Popup],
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
