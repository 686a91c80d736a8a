import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityConst } from './ActivityConst.ts';
import { ActivityModel } from './ActivityModel.ts';
import { ActivityProxy } from './ActivityProxy.ts';
import { openLevelEvent } from './openLevelEvent.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Activity]: ActivityController;
  }
}

/** The list of events and the two hubs that show them. Each event is a module of its own. */
export class ActivityController extends BaseController<ActivityModel> {
  private readonly proxy = new ActivityProxy(this);

  constructor() {
    super();
    this.model = new ActivityModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(ActivityConst.openWelfareMain, () => void App.ViewManager.open(ViewConst.WelfareMain));
    this.registerFunc(ActivityConst.closeWalfareMain, () => App.ViewManager.close(ViewConst.WelfareMain));
    this.registerFunc(ActivityConst.ACTIVITY_LOADOPERATE_REQ, this.proxy.load);
    this.registerFunc(ActivityConst.openLevelEvent, openLevelEvent);
  }
}
