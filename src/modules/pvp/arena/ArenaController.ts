import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { ArenaConst } from './ArenaConst.ts';
import { ArenaModel } from './ArenaModel.ts';
import { ArenaProxy } from './ArenaProxy.ts';
import { views } from './views.ts';
import './formation.ts';
import './shares.ts';
import './ticket.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Arena]: ArenaController;
  }
}

/** The arena: a lord who beats another takes his place. */
export class ArenaController extends BaseController<ArenaModel> {
  private readonly proxy: ArenaProxy;

  constructor() {
    super();
    this.model = new ArenaModel(this);
    App.ViewManager.registerAll(views, this);
    this.proxy = new ArenaProxy(this);
    this.bindChallenges();
    this.bindRewards();
    this.bindRanks();
  }

  private bindChallenges(): void {
    const { proxy } = this;
    this.registerFunc(ArenaConst.ARENA_LOAD_REQ, proxy.load);
    this.registerFunc(ArenaConst.ARENA_SET_BATTLEARRAY_REQ, proxy.saveLineUp);
    this.registerFunc(ArenaConst.ARENA_LOAD_ARENAVIEW_REQ, proxy.loadOpponents);
    this.registerFunc(ArenaConst.ARENA_RESET_SHOWINFO_REQ, proxy.refreshOpponents);
    this.registerFunc(ArenaConst.ARENA_FIGHT_REQ, proxy.fight);
    this.registerFunc(ArenaConst.ARENA_BUY_CHALLENGE_REQ, proxy.buyChallenges);
    this.registerFunc(ArenaConst.ARENA_USE_ARENAITEM_REQ, proxy.useItem);
    this.registerFunc(ArenaConst.ARENA_ELIMINATE_CD_REQ, proxy.endWait);
  }

  private bindRewards(): void {
    const { proxy } = this;
    this.registerFunc(ArenaConst.ARENA_GET_INTEGRALAWARD_REQ, proxy.claimScore);
    this.registerFunc(ArenaConst.ARENA_GET_RANKAWARD_REQ, proxy.claimRank);
    this.registerFunc(ArenaConst.ARENA_GET_LUCKAWARD_REQ, proxy.claimLucky);
    this.registerFunc(ArenaConst.ARENA_REFRESH_SHOP_REQ, proxy.refreshShop);
    this.registerFunc(ArenaConst.ARENA_BUY_SHOP_REQ, proxy.buy);
  }

  private bindRanks(): void {
    const { proxy } = this;
    this.registerFunc(ArenaConst.ARENA_LOOK_RANK_REQ, proxy.loadRanks);
    this.registerFunc(ArenaConst.clearArenaRanks, proxy.clearRanks);
    this.registerFunc(ArenaConst.ARENA_LOOK_LUCK_REQ, proxy.loadLuckyRanks);
    this.registerFunc(ArenaConst.ARENA_LOAD_REPORT_REQ, proxy.loadReports);
    this.registerFunc(ArenaConst.ARENA_RECORD_READ_REQ, proxy.read);
    this.registerFunc(ArenaConst.ARENA_REPORT_SHARE_REQ, proxy.share);
  }
}
