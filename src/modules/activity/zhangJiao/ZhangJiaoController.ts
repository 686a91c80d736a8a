import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { addEventPage } from '../activity/pages.ts';
import './mapObjects.ts';
import { ZhangJiaoView, ZJRebelView } from './popups.ts';
import { ZhangJiaoActView } from './ZhangJiaoActView.ts';
import { ZhangJiaoConst } from './ZhangJiaoConst.ts';
import { ZhangJiaoModel } from './ZhangJiaoModel.ts';
import { ZhangJiaoProxy } from './ZhangJiaoProxy.ts';
import './formation.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ZhangJiao]: ZhangJiaoController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ZhangJiaoAct]: ZhangJiaoActView;
    [ViewConst.ZJRebelView]: ZJRebelView;
    [ViewConst.ZhangJiaoView]: ZhangJiaoView;
  }
}

const views: ViewList = [
  [ViewConst.ZhangJiaoView, { ZhangJiaoView }, LayerManager.UI_Popup],
  [ViewConst.ZJRebelView, { ZJRebelView }, LayerManager.UI_Main],
];

/** The hunt for Zhang Jiao: he shows himself in the world, and each lord attacks him alone. */
export class ZhangJiaoController extends BaseController<ZhangJiaoModel> {
  private readonly proxy = new ZhangJiaoProxy(this);

  constructor() {
    super();
    this.model = new ZhangJiaoModel();
    App.ViewManager.registerAll(views, this);
    addEventPage(ViewConst.ZhangJiaoAct, { ZhangJiaoActView });
    this.registerFunc(ZhangJiaoConst.ZHANGJIAO_SCARVES_REWARD_REQ, this.proxy.claim);
  }
}
