import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import './building.ts';
import { RankConst } from './RankConst.ts';
import { RankModel } from './RankModel.ts';
import { RankProxy } from './RankProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Rank]: RankController;
  }
}

/** Fetches the pages of every ranking of the game. */
export class RankController extends BaseController<RankModel> {
  private readonly proxy = new RankProxy(this);

  constructor() {
    super();
    this.model = new RankModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(RankConst.openRankMainView, () => void App.ViewManager.open(ViewConst.RankMain));
    this.registerFunc(RankConst.closeRankMainView, () => App.ViewManager.close(ViewConst.RankMain));
    this.registerFunc(RankConst.clearRankInfo, () => this.model.clearRankInfo());
    this.registerFunc(RankConst.RANK_LOOK_REQ, this.proxy.look);
  }
}
