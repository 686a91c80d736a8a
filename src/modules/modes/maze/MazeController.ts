import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { MazeConst } from './MazeConst.ts';
import { MazeModel } from './MazeModel.ts';
import { MazeProxy } from './MazeProxy.ts';
import { views } from './views.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Maze]: MazeController;
  }
}

/** The maze, in which the lord's heroes strike on while he is away. */
export class MazeController extends BaseController<MazeModel> {
  constructor() {
    super();
    this.model = new MazeModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new MazeProxy(this);
    this.registerFunc(MazeConst.MAZE_ENTER_REQ, proxy.enter);
    this.registerFunc(MazeConst.MAZE_LEAVE_REQ, proxy.leave);
    this.registerFunc(MazeConst.MAZE_START_FIGHT_REQ, proxy.startFight);
    this.registerFunc(MazeConst.MAZE_MASTER_ATK_REQ, proxy.masterAttack);
    this.registerFunc(MazeConst.MAZE_HERO_ATK_REQ, proxy.heroAttack);
    this.registerFunc(MazeConst.MAZE_SKILL_USE_REQ, proxy.useSkill);
    this.registerFunc(MazeConst.MAZE_SKILL_EXPIRE_REQ, proxy.skillExpired);
    this.registerFunc(MazeConst.MAZE_MASTER_UP_REQ, proxy.raiseMaster);
    this.registerFunc(MazeConst.MAZE_HERO_UP_REQ, proxy.raiseHero);
    this.registerFunc(MazeConst.MAZE_CLICK_REWARD_REQ, proxy.takeBox);
    this.registerFunc(MazeConst.MAZE_BUY_POINT_REQ, proxy.buyPoints);
    this.registerFunc(MazeConst.MAZE_STAGE_REWARD_REQ, proxy.claimStage);
    this.registerFunc(MazeConst.MAZE_RANK_REWARD_REQ, proxy.claimRank);
  }
}
