import type { Countdown } from '#common/time/Countdown.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import './building.ts';
import { PrisonConst } from './PrisonConst.ts';
import { PrisonModel } from './PrisonModel.ts';
import { PrisonProxy } from './PrisonProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Prison]: PrisonController;
  }
}

/** The prison: captives, own heroes held by others, and those who have fallen. */
export class PrisonController extends BaseController<PrisonModel> {
  private readonly proxy = new PrisonProxy(this);
  /** The countdown whose end the server has answered. */
  private answered: Countdown | undefined;

  constructor() {
    super();
    this.model = new PrisonModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    // Without its promise: the start does not wait for the prison.
    this.registerFunc(PrisonConst.JAIL_LOAD_REQ, () => void proxy.load());
    this.registerFunc(PrisonConst.JAIL_RELEASE_REQ, proxy.release);
    this.registerFunc(PrisonConst.JAIL_EXECUTE_REQ, proxy.execute);
    this.registerFunc(PrisonConst.JAIL_CORVEE_REQ, proxy.setToWork);
    this.registerFunc(PrisonConst.JAIL_BLACKMAIL_REQ, proxy.setRansom);
    this.registerFunc(PrisonConst.JAIL_PLEAD_REQ, proxy.plead);
    this.registerFunc(PrisonConst.JAIL_REDEMPTION_REQ, proxy.redeem);
    this.registerFunc(PrisonConst.JAIL_HEROENDDIE_REQ, proxy.endDeath);
    this.registerFunc(PrisonConst.JAIL_HEROREVIVE_REQ, proxy.revive);
    this.registerFunc(PrisonConst.JAIL_REFEXECUTION_REQ, () => void proxy.refreshOrders());
    this.registerFunc(PrisonConst.openPrisonMainView, () => void App.ViewManager.open(ViewConst.PrisonMain));
    this.registerFunc(PrisonConst.closePrisonMainView, () => App.ViewManager.close(ViewConst.PrisonMain));
    this.registerFunc(PrisonConst.openTNCdTimer, this.openTNCdTimer);
    this.registerFunc(PrisonConst.closeTNCdTimer, this.closeTNCdTimer);
  }

  private openTNCdTimer(): void {
    if (!App.TimerManager.isExists(this.checkOrder, this)) App.TimerManager.doTimer(1000, 0, this.checkOrder, this);
  }

  private closeTNCdTimer(): void {
    App.TimerManager.remove(this.checkOrder, this);
  }

  /** Asks for the next execution order when its time has come. */
  private checkOrder(): void {
    const { tnCd } = this.model;
    if (tnCd.left > 0 || tnCd === this.answered) return;
    this.proxy.refreshOrders(() => {
      this.answered = tnCd;
    });
  }
}
