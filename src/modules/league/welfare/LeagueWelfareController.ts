import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueWelfareConst } from './LeagueWelfareConst.ts';
import { LeagueWelfareModel } from './LeagueWelfareModel.ts';
import { LeagueWelfareProxy } from './LeagueWelfareProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueWelfare]: LeagueWelfareController;
  }
}

/** Things that belong to the whole alliance, until an officer shares them out. */
export class LeagueWelfareController extends BaseController<LeagueWelfareModel> {
  constructor() {
    super();
    this.model = new LeagueWelfareModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new LeagueWelfareProxy(this);
    this.registerFunc(LeagueWelfareConst.LEAGUE_REWARD_LOAD_REQ, proxy.load);
    this.registerFunc(LeagueWelfareConst.LEAGUE_REWARD_RECORD_LOAD_REQ, proxy.loadRecords);
    this.registerFunc(LeagueWelfareConst.LEAGUE_HONOR_LOAD_REQ, proxy.loadHonours);
    this.registerFunc(LeagueWelfareConst.LEAGUE_REWARD_ALLOC_REQ, proxy.allot);
  }
}
