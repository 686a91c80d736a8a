import { stage } from '#engine/display/Stage.ts';
import { double, letRest } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { SocketConst } from '#framework/net/SocketConst.ts';
import { isCloseSign } from '#framework/view/Views.ts';
import { showItemDetail } from './items/showItemDetail.ts';
import { SequeneceUtils } from './popups/SequeneceUtils.ts';
import { say } from './tips/say.ts';
import { TipsConfig } from './tips/TipsConfig.ts';
import { Toast } from './tips/Toast.ts';
import { views } from './views.ts';

// The framework finds these through `later`.
import './game/GameUtils.ts';
import './notifications/PushUtils.ts';
import './notifications/WxKeFuIcon.ts';
import './notifications/WxUtils.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Common]: CommonController;
  }
}

/** What every module calls when it has nothing of its own to show. */
export class CommonController extends BaseController<undefined> {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
    this.registerFunc(CommonConst.SHOW_TIPS, showTips);
    this.registerFunc(CommonConst.SHOW_SHARE, (share) => void App.ViewManager.open(ViewConst.ShareView, share));
    this.registerFunc(CommonConst.SHOW_ITEM_DETAIL, showItemDetail);
    // Whatever was asked on the old connection will not be answered: a battle that was to come is off.
    App.MessageCenter.addListener(SocketConst.SOCKET_CONNECT, () => SequeneceUtils.cancelAllFights(), this);
    stage.on('textCut', showCut);
  }
}

/** The tap that has ended the text may have been meant to send it: first the player sees what is left. */
function showCut(most: number): void {
  letRest(stage, double, undefined, isCloseSign);
  say(5088, most);
}

function showTips({ head }: ServerMessage): void {
  Toast.showTipsDownToUp(TipsConfig.getTipContent(head.state) || `Server error code[${head.state}]`);
}
