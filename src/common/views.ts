/*
 * Ties the ids of the common views to their classes, once for the type checker and once for the
 * running program. The declaration adds to the framework's own map of screens, from which the type
 * of a view can be looked up by its id. The exported list pairs the same ids with the classes and
 * with the layer each belongs to. Both name the same 18 views, so a new one needs an entry in
 * each.
 */
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { CommonAlertView } from './alerts/CommonAlertView.ts';
import { CommonTipView } from './alerts/CommonTipView.ts';
import { SubmitAlertView } from './alerts/SubmitAlertView.ts';
import { CaculatorView } from './counts/CaculatorView.ts';
import { EmojiView } from './emoji/EmojiView.ts';
import { HelpDetailView } from './help/HelpDetailView.ts';
import { SelectItemView } from './items/buying/SelectItemView.ts';
import { ItemComposeView } from './items/compose/ItemComposeView.ts';
import { ItemDetailView } from './items/details/ItemDetailView.ts';
import { ItemListUseView } from './items/lists/ItemListUseView.ts';
import { GetResourceView } from './items/ways/GetResourceView.ts';
import { ResLoadingBarView } from './loading/ResLoadingBarView.ts';
import { ScoreFlyView } from './power/ScoreFlyView.ts';
import { BloodWarFinishRewardView } from './rewards/BloodWarFinishRewardView.ts';
import { CommGetRecordView } from './rewards/CommGetRecordView.ts';
import { CommGetRewardView } from './rewards/CommGetRewardView.ts';
import { RewardDetailView } from './rewards/RewardDetailView.ts';
import { RewardShowView } from './rewards/RewardShowView.ts';

/**
 * Merges with the interface in that module, and leaves no trace at run time: an entry here alone
 * registers nothing. The path has to lead to the very module that declares the interface.
 */
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GetResource]: GetResourceView;
    [ViewConst.ItemComposeView]: ItemComposeView;
    [ViewConst.CommonAlert]: CommonAlertView;
    [ViewConst.CommonTipView]: CommonTipView;
    [ViewConst.CommGetRewardView]: CommGetRewardView;
    [ViewConst.RewardShowView]: RewardShowView;
    [ViewConst.CommGetRecordView]: CommGetRecordView;
    [ViewConst.BloodWarFinishReward]: BloodWarFinishRewardView;
    [ViewConst.ItemListUse]: ItemListUseView;
    [ViewConst.Caculator]: CaculatorView;
    [ViewConst.EmojiView]: EmojiView;
    [ViewConst.ItemDetailView]: ItemDetailView;
    [ViewConst.SubmitAlertView]: SubmitAlertView;
    [ViewConst.RewardDetailView]: RewardDetailView;
    [ViewConst.ScoreFly]: ScoreFlyView;
    [ViewConst.HelpDetailView]: HelpDetailView;
    [ViewConst.SelectItem]: SelectItemView;
    [ViewConst.ResLoadingBarView]: ResLoadingBarView;
  }
}

/**
 * Read once, when this module loads, so the layers must be set by then.
 */
const { UI_Main, UI_Popup, UI_Tips, UI_Tips_Top } = LayerManager;

/**
 * Each row holds the id, the class and the layer. The class is wrapped in an object under its own
 * name, so renaming a class also changes that key. Most are popups; the two reward and record
 * lists and the end of the blood war lie on the main layer, the flying score among the tips, and
 * the loading bar on the top tips layer.
 */
export const views: ViewList = [
  [ViewConst.GetResource, { GetResourceView }, UI_Popup],
  [ViewConst.ItemComposeView, { ItemComposeView }, UI_Popup],
  [ViewConst.CommonAlert, { CommonAlertView }, UI_Popup],
  [ViewConst.CommonTipView, { CommonTipView }, UI_Popup],
  [ViewConst.CommGetRewardView, { CommGetRewardView }, UI_Main],
  [ViewConst.RewardShowView, { RewardShowView }, UI_Popup],
  [ViewConst.CommGetRecordView, { CommGetRecordView }, UI_Main],
  [ViewConst.BloodWarFinishReward, { BloodWarFinishRewardView }, UI_Main],
  [ViewConst.ItemListUse, { ItemListUseView }, UI_Popup],
  [ViewConst.Caculator, { CaculatorView }, UI_Popup],
  [ViewConst.EmojiView, { EmojiView }, UI_Popup],
  [ViewConst.ItemDetailView, { ItemDetailView }, UI_Popup],
  [ViewConst.SubmitAlertView, { SubmitAlertView }, UI_Popup],
  [ViewConst.RewardDetailView, { RewardDetailView }, UI_Popup],
  [ViewConst.ScoreFly, { ScoreFlyView }, UI_Tips],
  [ViewConst.HelpDetailView, { HelpDetailView }, UI_Popup],
  [ViewConst.SelectItem, { SelectItemView }, UI_Popup],
  [ViewConst.ResLoadingBarView, { ResLoadingBarView }, UI_Tips_Top],
];
