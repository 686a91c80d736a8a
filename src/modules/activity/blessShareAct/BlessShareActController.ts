import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { BlessShareActConst } from './BlessShareActConst.ts';
import { BlessShareActModel } from './BlessShareActModel.ts';
import { BlessShareActProxy } from './BlessShareActProxy.ts';
import { BlessShareActView } from './BlessShareActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.BlessShareAct]: BlessShareActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.BlessShareAct]: BlessShareActView;
  }
}

/** Who tops up also brings gifts to his alliance. */
export class BlessShareActController extends BaseController<BlessShareActModel> {
  private readonly proxy = new BlessShareActProxy(this);

  constructor() {
    super();
    this.model = new BlessShareActModel();
    addEventPage(ViewConst.BlessShareAct, { BlessShareActView });
    this.registerFunc(BlessShareActConst.GRT_GIFT_REQ, this.proxy.claim);
  }
}
