import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { GetTreasureActConst } from './GetTreasureActConst.ts';
import { GetTreasureActModel } from './GetTreasureActModel.ts';
import { GetTreasureActProxy } from './GetTreasureActProxy.ts';
import { GetTreasureActView } from './GetTreasureActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.GetTreasureAct]: GetTreasureActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GetTreasureAct]: GetTreasureActView;
  }
}

/** Three guards before a treasure. */
export class GetTreasureActController extends BaseController<GetTreasureActModel> {
  private readonly proxy = new GetTreasureActProxy(this);

  constructor() {
    super();
    this.model = new GetTreasureActModel();
    addEventPage(ViewConst.GetTreasureAct, { GetTreasureActView });
    this.registerFunc(GetTreasureActConst.CHESTACT_MERRO_REQ, this.proxy.challenge);
    this.registerFunc(GetTreasureActConst.CHESTACT_GETAWARD_REQ, this.proxy.claim);
  }
}
