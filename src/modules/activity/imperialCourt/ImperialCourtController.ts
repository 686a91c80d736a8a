import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { ImperialCourtConst } from './ImperialCourtConst.ts';
import { ImperialCourtMainView } from './ImperialCourtMainView.ts';
import { ImperialCourtModel } from './ImperialCourtModel.ts';
import { ImperialCourtProxy } from './ImperialCourtProxy.ts';
import { ImperialCourtRebelView } from './ImperialCourtRebelView.ts';
import type { ImperialCourtView } from './ImperialCourtView.ts';
import './mapObjects.ts';
import type { ImperialCourtHistroyRankView, ImperialCourtRankView } from './rankTabs.ts';
import './formation.ts';
import './worldSign.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ImperialCourt]: ImperialCourtController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ImperialCourtMainView]: ImperialCourtMainView;
    [ViewConst.ImperialCourtRebelView]: ImperialCourtRebelView;
    [ViewConst.ImperialCourtView]: ImperialCourtView;
    [ViewConst.ImperialCourtRankView]: ImperialCourtRankView;
    [ViewConst.ImperialCourtHistroyRankView]: ImperialCourtHistroyRankView;
  }
}

const views: ViewList = [
  [ViewConst.ImperialCourtMainView, { ImperialCourtMainView }, LayerManager.UI_Main],
  [ViewConst.ImperialCourtRebelView, { ImperialCourtRebelView }, LayerManager.UI_Main],
];

/** The bounties that the court sets on outlaws. */
export class ImperialCourtController extends BaseController<ImperialCourtModel> {
  constructor() {
    super();
    this.model = new ImperialCourtModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new ImperialCourtProxy(this);
    this.registerFunc(ImperialCourtConst.WANTED_LOAD_REQ, proxy.load);
    this.registerFunc(ImperialCourtConst.WANTED_CLAIM_REWARD_REQ, proxy.claim);
  }
}
