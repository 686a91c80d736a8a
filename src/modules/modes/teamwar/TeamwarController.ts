import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { TeamwarConst } from './TeamwarConst.ts';
import { TeamwarModel } from './TeamwarModel.ts';
import { TeamwarProxy } from './TeamwarProxy.ts';
import { views } from './views.ts';
import './fightResult.ts';
import './formation.ts';
import './shares.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Teamwar]: TeamwarController;
  }
}

/** Three lords against one great enemy. */
export class TeamwarController extends BaseController<TeamwarModel> {
  constructor() {
    super();
    this.model = new TeamwarModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new TeamwarProxy(this);
    this.registerFunc(TeamwarConst.TEAMWAR_LOAD_REQ, proxy.load);
    this.registerFunc(TeamwarConst.TEAMWAR_REFRESH_REQ, proxy.refresh);
    this.registerFunc(TeamwarConst.TEAMWAR_BUY_REQ, proxy.buy);
    this.registerFunc(TeamwarConst.TEAMWAR_ARRANGE_REQ, proxy.arrange);
    this.registerFunc(TeamwarConst.TEAMWAR_CREATE_REQ, proxy.create);
    this.registerFunc(TeamwarConst.TEAMWAR_JOIN_REQ, proxy.join);
    this.registerFunc(TeamwarConst.TEAMWAR_FASTJOIN_REQ, proxy.fastJoin);
    this.registerFunc(TeamwarConst.TEAMWAR_QUIT_REQ, proxy.quit);
    this.registerFunc(TeamwarConst.TEAMWAR_KICK_REQ, proxy.kick);
    this.registerFunc(TeamwarConst.TEAMWAR_FIGHT_REQ, proxy.fight);
    this.registerFunc(TeamwarConst.TEAMWAR_CHOOSE_REQ, proxy.choose);
    this.registerFunc(TeamwarConst.TEAMWAR_DETAIL_REQ, proxy.loadPlaces);
    this.registerFunc(TeamwarConst.TEAMWAR_CLAIM_REQ, proxy.claim);
    this.registerFunc(TeamwarConst.TEAMWAR_EMOJI_REQ, proxy.sendEmoji);
    this.registerFunc(TeamwarConst.TEAMWAR_REPORT_REQ, proxy.loadReports);
    this.registerFunc(TeamwarConst.TEAMWAR_REPORT_DETAIL_REQ, proxy.replay);
    this.registerFunc(TeamwarConst.TEAMWAR_READ_REPORT_REQ, proxy.read);
    this.registerFunc(TeamwarConst.TEAMWAR_SHARE_REQ, proxy.share);
  }
}
