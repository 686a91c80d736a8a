import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { FeatActConst } from './FeatActConst.ts';
import { FeatActModel } from './FeatActModel.ts';
import { FeatActProxy } from './FeatActProxy.ts';
import { FeatActView } from './FeatActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FeatAct]: FeatActController;
  }
}

/** Who earns the most merit. */
export class FeatActController extends BaseController<FeatActModel> {
  private readonly proxy = new FeatActProxy(this);

  constructor() {
    super();
    this.model = new FeatActModel();
    addEventPage(ViewConst.FeatActView, { FeatActView });
    this.registerFunc(FeatActConst.MILITARY_STAGE_REQ, this.proxy.claim);
    this.registerFunc(FeatActConst.MILITARY_RANK_REQ, this.proxy.claimPlace);
  }
}
