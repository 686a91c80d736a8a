import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import './lordDetails.ts';
import './building.ts';
import './conditionForms.ts';
import { TnolyConst, tnolyFinish } from './TnolyConst.ts';
import { TnolyModel } from './TnolyModel.ts';
import { TnolyProxy } from './TnolyProxy.ts';
import { views } from './views.ts';
import './idleHints.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Tnoly]: TnolyController;
  }
}

/** The scholars of the Academy: one study at a time. */
export class TnolyController extends BaseController<TnolyModel> {
  private readonly proxy = new TnolyProxy(this);

  constructor() {
    super();
    this.model = new TnolyModel(this);
    const { proxy } = this;
    App.ViewManager.registerAll(views, this);

    // Without a promise: the start does not wait for research.
    this.registerFunc(TnolyConst.SCIENCE_LOAD_REQ, () => void proxy.sendLoadScienceReq());
    this.registerFunc(TnolyConst.SCIENCE_UP_REQ, proxy.sendScienceUpReq);
    this.registerFunc(TnolyConst.SCIENCE_OPERATE_REQ, proxy.scienceOperateReq);
    this.registerFunc(TnolyConst.SCIENCE_REQUEST_HELP_REQ, proxy.scienceRequestHelpReq);

    this.registerFunc(TnolyConst.openTnolyMainView, () => {
      if (AvatarUtil.getIsSysOpen(SystemId.research)) App.ViewManager.open(ViewConst.TnolyMainView);
    });
    this.registerFunc(TnolyConst.closeTnolyMainView, () => App.ViewManager.close(ViewConst.TnolyMainView));
    this.registerFunc(TnolyConst.openTnolyTimer, this.openTimer);
    this.registerFunc(TnolyConst.closeTnolyTimer, this.closeTimer);
  }

  // ---- asks for the end of a study whose time is over ----

  private openTimer(): void {
    if (!App.TimerManager.isExists(this.tick, this)) App.TimerManager.doTimer(1000, 0, this.tick, this);
  }

  private closeTimer(): void {
    App.TimerManager.remove(this.tick, this);
  }

  private tick(): void {
    const { model } = this;
    if (model.getLeftTime() > 0) return;
    // A new login begins without a study, until the server tells of one.
    if (!model.isResearching()) this.closeTimer();
    else if (this.proxy.finish(model.ns)) model.notify(tnolyFinish);
  }
}
