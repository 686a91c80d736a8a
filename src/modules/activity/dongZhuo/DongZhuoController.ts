import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { DongZhuoActView } from './DongZhuoActView.ts';
import { DongZhuoCallView } from './DongZhuoCallView.ts';
import { DongZhuoConst } from './DongZhuoConst.ts';
import { DongZhuoModel } from './DongZhuoModel.ts';
import { DongZhuoProxy } from './DongZhuoProxy.ts';
import './mapObjects.ts';
import { DongZhuoView, DZRebelView } from './popups.ts';
import './formation.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.DongZhuo]: DongZhuoController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.DongZhuoAct]: DongZhuoActView;
    [ViewConst.DZRebelView]: DZRebelView;
    [ViewConst.DongZhuoCall]: DongZhuoCallView;
    [ViewConst.DongZhuoView]: DongZhuoView;
  }
}

const views: ViewList = [
  [ViewConst.DZRebelView, { DZRebelView }, LayerManager.UI_Main],
  [ViewConst.DongZhuoCall, { DongZhuoCallView }, LayerManager.UI_Popup],
  [ViewConst.DongZhuoView, { DongZhuoView }, LayerManager.UI_Popup],
];

/** The hunt for Dong Zhuo: his men stand in the world, and alliances summon him there. */
export class DongZhuoController extends eventController(DongZhuoModel, DongZhuoConst, DongZhuoProxy, (event) => ({
  DONGZHUO_CALL_REQ: event.summon,
  DONGZHUO_KILL_REWARD_REQ: event.claim,
})) {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
  }
}

addEventPage(ViewConst.DongZhuoAct, { DongZhuoActView });
