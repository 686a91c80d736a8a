import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { crossWar } from './crossWar.ts';
import { LeagueHCrossConst } from './LeagueHCrossConst.ts';
import { LeagueHCrossModel } from './LeagueHCrossModel.ts';
import { LeagueHCrossProxy } from './LeagueHCrossProxy.ts';
import { views } from './views.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueHCross]: LeagueHCrossController;
  }
}

/** The war between the alliances of several servers. */
export class LeagueHCrossController extends BaseController<LeagueHCrossModel> {
  readonly war = crossWar;

  constructor() {
    super();
    this.model = new LeagueHCrossModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new LeagueHCrossProxy(this);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_LOAD_REQ, proxy.load);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_SETARMY_REQ, proxy.setArmy);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_CANCELARMY_REQ, proxy.cancelArmy);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_TAKEAWARD_REQ, proxy.takeAward);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_REPORT_REQ, proxy.loadReports);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_LOADLEG_REQ, proxy.loadRoster);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_WINDOW_REQ, proxy.watch);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_RPTWINDOW_REQ, proxy.watchReports);
    this.registerFunc(LeagueHCrossConst.COSSUPREMACY_RPTSHARE_REQ, proxy.share);
  }
}
