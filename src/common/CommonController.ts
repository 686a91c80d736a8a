import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { SocketConst } from '#framework/net/SocketConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { showItemDetail } from './items/showItemDetail.ts';
import { SequeneceUtils } from './popups/SequeneceUtils.ts';
import { TipsConfig } from './tips/TipsConfig.ts';
import { Toast } from './tips/Toast.ts';

const { UI_Main, UI_Popup, UI_Tips, UI_Tips_Top } = LayerManager;

// The framework finds these through `later`.
import './game/GameUtils.ts';
import './notifications/PushUtils.ts';
import './notifications/WxKeFuIcon.ts';
import './notifications/WxUtils.ts';

// The dialogs register their classes.
import './alerts/CommonAlertView.ts';
import './alerts/CommonTipView.ts';
import './alerts/SubmitAlertView.ts';
import './counts/CaculatorView.ts';
import './emoji/EmojiView.ts';
import './help/HelpDetailView.ts';
import './items/buying/SelectItemView.ts';
import './items/compose/ItemComposeView.ts';
import './items/details/ItemDetailView.ts';
import './items/details/SelectItemDetailView.ts';
import './items/lists/ItemListUseView.ts';
import './items/ways/GetResourceView.ts';
import './loading/ResLoadingBarView.ts';
import './power/ScoreFlyView.ts';
import './rewards/CommGetRecordView.ts';
import './rewards/CommGetRewardView.ts';
import './rewards/RewardDetailView.ts';
import './rewards/RewardShowView.ts';

/** The dialogs that every module uses, by the names of their classes. */
const views = [
  [ViewConst.GetResource, 'GetResourceView', UI_Popup],
  [ViewConst.ItemComposeView, 'ItemComposeView', UI_Popup],
  [ViewConst.CommonAlert, 'CommonAlertView', UI_Popup],
  [ViewConst.CommonTipView, 'CommonTipView', UI_Popup],
  [ViewConst.CommGetRewardView, 'CommGetRewardView', UI_Main],
  [ViewConst.RewardShowView, 'RewardShowView', UI_Popup],
  [ViewConst.CommGetRecordView, 'CommGetRecordView', UI_Main],
  [ViewConst.ItemListUse, 'ItemListUseView', UI_Popup],
  [ViewConst.ShareView, 'ShareView', UI_Popup],
  [ViewConst.Caculator, 'CaculatorView', UI_Popup],
  [ViewConst.EmojiView, 'EmojiView', UI_Popup],
  [ViewConst.ItemDetailView, 'ItemDetailView', UI_Popup],
  [ViewConst.SelectItemDetail, 'SelectItemDetailView', UI_Popup],
  [ViewConst.SubmitAlertView, 'SubmitAlertView', UI_Popup],
  [ViewConst.RewardDetailView, 'RewardDetailView', UI_Popup],
  [ViewConst.ScoreFly, 'ScoreFlyView', UI_Tips],
  [ViewConst.HelpDetailView, 'HelpDetailView', UI_Popup],
  [ViewConst.SelectItem, 'SelectItemView', UI_Popup],
  [ViewConst.ChooseFriendView, 'ChooseFriendView', UI_Popup],
  [ViewConst.ResLoadingBarView, 'ResLoadingBarView', UI_Tips_Top],
] as const;

/** What every module calls when it has nothing of its own to show. */
export class CommonController extends BaseController<undefined> {
  constructor() {
    super();
    for (const [id, view, layer] of views) App.ViewManager.register(id, view, this, layer);
    this.registerFunc(CommonConst.SHOW_TIPS, showTips);
    this.registerFunc(CommonConst.SHOW_SHARE, (share) => void App.ViewManager.open(ViewConst.ShareView, share));
    this.registerFunc(CommonConst.SHOW_ITEM_DETAIL, showItemDetail);
    // Whatever was asked on the old connection will not be answered: a battle that was to come is off.
    App.MessageCenter.addListener(SocketConst.SOCKET_CONNECT, () => SequeneceUtils.cancelFight(), this);
  }
}

function showTips({ head }: ServerMessage): void {
  Toast.showTipsDownToUp(TipsConfig.getTipContent(head.state) || `Server error code[${head.state}]`);
}

registerClass('CommonController', CommonController);
