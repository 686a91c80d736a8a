import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import { BloodWarConst } from './BloodWarConst.ts';
import { BloodWarModel } from './BloodWarModel.ts';
import { BloodWarProxy } from './BloodWarProxy.ts';
import type { ChallengeFightRepotRes } from './records/ChallengeFightRepotRes.ts';
import { views } from './views.ts';
import './reports/fightResult.ts';
import './run/formation.ts';
import './shares.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.BloodWar]: BloodWarController;
  }
}

/** The blood war: a run through fifteen stages, where stars buy bonuses for the fights to come. */
export class BloodWarController extends BaseController<BloodWarModel> {
  private readonly proxy = new BloodWarProxy(this);
  @ofLord private accessor curOpenReport: ChallengeFightRepotRes | undefined;

  constructor() {
    super();
    this.model = new BloodWarModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(BloodWarConst.CHALLENGE_LOAD_REQ, proxy.load);
    this.registerFunc(BloodWarConst.CHALLENGE_CHOOSE_REQ, proxy.choose);
    this.registerFunc(BloodWarConst.CHALLENGE_FIGHT_REQ, proxy.fight);
    this.registerFunc(BloodWarConst.CHALLENGE_SHOP_BUY_REQ, proxy.buy);
    this.registerFunc(BloodWarConst.CHALLENGE_SWEEP_REQ, proxy.sweep);
    this.registerFunc(BloodWarConst.CHALLENGE_READ_REPORT_REQ, proxy.read);
    this.registerFunc(BloodWarConst.CHALLENGE_SHARE_REPORT_REQ, proxy.share);
    this.registerFunc(BloodWarConst.readAllReports, proxy.readAll);
  }

  /** The report that opens again when its replay has ended. */
  setCurOpenReport(report: ChallengeFightRepotRes | undefined): void {
    this.curOpenReport = report;
  }
  getCurOpenReport = (): ChallengeFightRepotRes | undefined => this.curOpenReport;
}
