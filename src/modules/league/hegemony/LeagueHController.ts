import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { hegemonyWar } from './hegemonyWar.ts';
import { LeagueHConst } from './LeagueHConst.ts';
import { LeagueHModel } from './LeagueHModel.ts';
import { LeagueHProxy } from './LeagueHProxy.ts';
import './formation.ts';
import { views } from './views.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueHegemony]: LeagueHController;
  }
}

/** The war of a server's alliances for the first place. */
export class LeagueHController extends BaseController<LeagueHModel> {
  readonly war = hegemonyWar;

  constructor() {
    super();
    this.model = new LeagueHModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new LeagueHProxy(this);
    this.registerFunc(LeagueHConst.HEGEMONY_LOAD_REQ, proxy.load);
    this.registerFunc(LeagueHConst.HEGEMONY_SET_ARMY_REQ, proxy.setArmy);
    this.registerFunc(LeagueHConst.HEGEMONY_CANCEL_ARMY_REQ, proxy.cancelArmy);
    this.registerFunc(LeagueHConst.HEGEMONY_TAKE_AWARD_REQ, proxy.takeAward);
    this.registerFunc(LeagueHConst.HEGEMONY_REPORT_REQ, proxy.loadReports);
    this.registerFunc(LeagueHConst.HEGEMONY_LOADLEG_REQ, proxy.loadRoster);
    this.registerFunc(LeagueHConst.HEGEMONY_WINDOW_REQ, proxy.watch);
    this.registerFunc(LeagueHConst.HEGEMONY_RPTWINDOW_REQ, proxy.watchReports);
    this.registerFunc(LeagueHConst.HEGEMONY_RPTSHARE_REQ, proxy.share);
  }
}
