import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { DragonBoatConst } from './DragonBoatConst.ts';
import { DragonBoatModel } from './DragonBoatModel.ts';
import { DragonBoatProxy } from './DragonBoatProxy.ts';
import { views } from './views.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Boat]: DragonBoatController;
  }
}

/** Crews of three lords race up the river, against those of other servers. */
export class DragonBoatController extends BaseController<DragonBoatModel> {
  constructor() {
    super();
    this.model = new DragonBoatModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new DragonBoatProxy(this);
    this.registerFunc(DragonBoatConst.BOAT_LOAD_REQ, proxy.boatLoadReq);
    this.registerFunc(DragonBoatConst.BOAT_LOAD_TEAM_REQ, proxy.boatLoadTeamReq);
    this.registerFunc(DragonBoatConst.BOAT_CREATE_TEAM_REQ, proxy.boatCreateTeamReq);
    this.registerFunc(DragonBoatConst.BOAT_JOIN_TEAM_REQ, proxy.boatJoinTeamReq);
    this.registerFunc(DragonBoatConst.BOAT_QUIT_TEAM_REQ, proxy.boatQuitTeamReq);
    this.registerFunc(DragonBoatConst.BOAT_KICK_OUT_TEAM_REQ, proxy.boatKickOutTeamReq);
    this.registerFunc(DragonBoatConst.BOAT_START_GAME_REQ, proxy.boatStartGameReq);
    this.registerFunc(DragonBoatConst.BOAT_TURN_REQ, proxy.boatTurnReq);
    this.registerFunc(DragonBoatConst.BOAT_RANDOM_SKILL_REQ, proxy.boatRandomSkillReq);
    this.registerFunc(DragonBoatConst.BOAT_USE_SKILL_REQ, proxy.boatUseSkillReq);
    this.registerFunc(DragonBoatConst.BOAT_RAWARD_REQ, proxy.boatRawardReq);
    this.registerFunc(DragonBoatConst.BOAT_LOAD_SERVER_RANK_REQ, proxy.boatLoadServerRankReq);
    this.registerFunc(DragonBoatConst.BOAT_LOAD_PERSONAL_RANK_REQ, proxy.boatLoadPersonalRankReq);
    this.registerFunc(DragonBoatConst.BOAT_QUIT_REQ, proxy.boatQuitReq);
  }
}
