import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import { QQproActConst } from '../singleClaims/singleClaimConst.ts';
import './cityCheck.ts';
import { QQproShareActModel } from './QQproShareActModel.ts';
import { QQproShareActView } from './QQproShareActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.QQproShareAct]: QQproShareActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.QQproShareActView]: QQproShareActView;
  }
}

class QQproShareActProxy extends ActivityBaseProxy<QQproShareActController> {
  share = () => this.act('QQSHARE_SHARE_REQ', {}, 1015);
  take = () => this.act('QQSHARE_TAKE_AWARDS_REQ', {}, 7307);
}

/** Each share of the game on the QQ channel is paid, with a pause between them. */
export class QQproShareActController extends BaseController<QQproShareActModel> {
  constructor() {
    super();
    this.model = new QQproShareActModel();
    App.ViewManager.register(ViewConst.QQproShareActView, { QQproShareActView }, this, LayerManager.UI_Popup);
    const proxy = new QQproShareActProxy(this);
    this.registerFunc(QQproActConst.QQSHARE_SHARE_REQ, proxy.share);
    this.registerFunc(QQproActConst.QQSHARE_TAKE_AWARDS_REQ, proxy.take);
  }
}
