import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addEventPage } from '../activity/pages.ts';
import { HeroRebornActConst } from './HeroRebornActConst.ts';
import { HeroRebornActModel } from './HeroRebornActModel.ts';
import { HeroRebornActProxy } from './HeroRebornActProxy.ts';
import { HeroRebornActSelectView } from './HeroRebornActSelectView.ts';
import { HeroRebornActView } from './HeroRebornActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.HeroRebornAct]: HeroRebornActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HeroRebornActView]: HeroRebornActView;
    [ViewConst.HeroRebornActSelectView]: HeroRebornActSelectView;
  }
}

/** A hero begins anew, and most of what was spent on him comes back. */
export class HeroRebornActController extends BaseController<HeroRebornActModel> {
  private readonly proxy = new HeroRebornActProxy(this);

  constructor() {
    super();
    this.model = new HeroRebornActModel();
    addEventPage(ViewConst.HeroRebornActView, { HeroRebornActView });
    const { UI_Popup } = LayerManager;
    App.ViewManager.registerAll([[ViewConst.HeroRebornActSelectView, { HeroRebornActSelectView }, UI_Popup]], this);
    this.registerFunc(HeroRebornActConst.HERORESET_REQ, this.proxy.reset);
  }
}
