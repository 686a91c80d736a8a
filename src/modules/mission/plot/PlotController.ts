import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PlotConst } from './PlotConst.ts';
import { PlotModel } from './PlotModel.ts';
import { PlotProxy } from './PlotProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Plot]: PlotController;
  }
}

/** The story: chapters with a card, dialogues and targets. */
export class PlotController extends BaseController<PlotModel> {
  constructor() {
    super();
    this.model = new PlotModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new PlotProxy(this);
    this.registerFunc(PlotConst.PLOT_LOAD_REQ, proxy.load);
    this.registerFunc(PlotConst.PLOT_TAKE_TAG_REQ, proxy.claimTarget);
    this.registerFunc(PlotConst.PLOT_TAKE_CHAP_REQ, proxy.claimChapter);
    this.registerFunc(PlotConst.PLOT_CHECK_FINISH_REQ, proxy.check);
  }
}
