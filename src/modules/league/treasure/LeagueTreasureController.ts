import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ofLord } from '#framework/ofLord.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { LeagueTreasureConst } from './LeagueTreasureConst.ts';
import { LeagueTreasureModel } from './LeagueTreasureModel.ts';
import { LeagueTreasureProxy } from './LeagueTreasureProxy.ts';
import { LeagueTreasureView } from './LeagueTreasureView.ts';
import { marksOf } from './marksOf.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueTreasure]: LeagueTreasureController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueTreasureView]: LeagueTreasureView;
  }
}

/** Treasures that the members of an alliance dig up and open together. */
export class LeagueTreasureController extends BaseController<LeagueTreasureModel> {
  /** What was ready a second ago. */
  @ofLord private accessor ready = '';

  constructor() {
    super();
    this.model = new LeagueTreasureModel(this);
    App.ViewManager.registerAll([[ViewConst.LeagueTreasureView, { LeagueTreasureView }, LayerManager.UI_Popup]], this);
    const proxy = new LeagueTreasureProxy(this);
    this.registerFunc(LeagueTreasureConst.LOAD_TREASURE_LIST_REQ, proxy.loadList);
    this.registerFunc(LeagueTreasureConst.LOAD_TREASURE_MINE_REQ, proxy.loadMine);
    this.registerFunc(LeagueTreasureConst.LOAD_TREASURE_HELP_REQ, proxy.loadHelp);
    this.registerFunc(LeagueTreasureConst.TREASURE_DIG_REQ, proxy.dig);
    this.registerFunc(LeagueTreasureConst.TREASURE_ASKHELP_REQ, proxy.askHelp);
    this.registerFunc(LeagueTreasureConst.TREASURE_TAKE_REQ, proxy.takeTreasure);
    this.registerFunc(LeagueTreasureConst.TREASURE_HELP_REQ, proxy.help);
    this.registerFunc(LeagueTreasureConst.TREASURE_SPEEDUP_REQ, proxy.speedUp);
    this.registerFunc(LeagueTreasureConst.TREASURE_REFRESH_REQ, proxy.refresh);
    App.TimerManager.doTimer(1000, 0, this.watchTimes, this);
  }

  /** Free digs and treasures become ready without a word from the server. */
  private watchTimes(): void {
    const league = modelOf(ControllerConst.League);
    const treasures = this.model.getVo();
    if (!league?.getLeague()) {
      treasures.forgetShared();
      return;
    }
    const { myTre, hpTre } = marksOf(treasures, league.getTreasureMarks());
    const ready = [this.model.getHasFreeTreasure(), myTre, hpTre].join();
    if (ready !== this.ready) this.markTreasures();
    this.ready = ready;
  }

  /** Tells the alliance which treasures can be taken: its buttons and the tabs show that. */
  markTreasures(): void {
    const league = modelOf(ControllerConst.League);
    league?.udpateHpTreByTreasureModel(marksOf(this.model.getVo(), league.getTreasureMarks()));
  }
}
