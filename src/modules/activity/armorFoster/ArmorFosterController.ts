import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { ArmorFosterConst } from './ArmorFosterConst.ts';
import { ArmorFosterMainView } from './ArmorFosterMainView.ts';
import { ArmorFosterModel } from './ArmorFosterModel.ts';
import { ArmorFosterProxy } from './ArmorFosterProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ArmorFoster]: ArmorFosterController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArmorFosterMain]: ArmorFosterMainView;
  }
}

/** Strengthening charts costs less, and so do their materials. */
export class ArmorFosterController extends BaseController<ArmorFosterModel> {
  private readonly proxy = new ArmorFosterProxy(this);

  constructor() {
    super();
    this.model = new ArmorFosterModel();
    addEventPage(ViewConst.ArmorFosterMain, { ArmorFosterMainView });
    this.registerFunc(ArmorFosterConst.ARMORFOSTER_PURCHASE_REQ, this.proxy.buy);
  }
}
