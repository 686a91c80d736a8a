import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { HeroTrainConst } from './HeroTrainConst.ts';
import { HeroTrainModel } from './HeroTrainModel.ts';
import { HeroTrainProxy } from './HeroTrainProxy.ts';
import { HeroTrainView } from './HeroTrainView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.HeroTrainAct]: HeroTrainController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HeroTrainAct]: HeroTrainView;
  }
}

/** Goals for those who train their heroes. */
export class HeroTrainController extends BaseController<HeroTrainModel> {
  private readonly proxy = new HeroTrainProxy(this);

  constructor() {
    super();
    this.model = new HeroTrainModel();
    addEventPage(ViewConst.HeroTrainAct, { HeroTrainView });
    this.registerFunc(HeroTrainConst.TRAINHERO_GETREWARD_REQ, this.proxy.claim);
  }
}
