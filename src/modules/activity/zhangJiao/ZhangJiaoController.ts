import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import './mapObjects.ts';
import { ZhangJiaoView, ZJRebelView } from './popups.ts';
import { ZhangJiaoActView } from './ZhangJiaoActView.ts';
import { ZhangJiaoConst } from './ZhangJiaoConst.ts';
import { ZhangJiaoModel } from './ZhangJiaoModel.ts';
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
export class ZhangJiaoController extends eventController(ZhangJiaoModel, ZhangJiaoConst, (event) => ({
  ZHANGJIAO_SCARVES_REWARD_REQ: (id) => event.act('ZHANGJIAO_SCARVES_REWARD_REQ', { id }),
})) {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
  }
}

addEventPage(ViewConst.ZhangJiaoAct, { ZhangJiaoActView });
