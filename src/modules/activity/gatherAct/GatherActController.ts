import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { GatherActConst } from './GatherActConst.ts';
import { GatherActModel } from './GatherActModel.ts';
import { GatherActProxy } from './GatherActProxy.ts';
import { GatherActView } from './GatherActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.GatherAct]: GatherActController;
  }
}

/** Who gathers the most of each resource in the world. */
export class GatherActController extends BaseController<GatherActModel> {
  private readonly proxy = new GatherActProxy(this);

  constructor() {
    super();
    this.model = new GatherActModel();
    addEventPage(ViewConst.GatherActView, { GatherActView });
    this.registerFunc(GatherActConst.GATHER_STAGE_REQ, this.proxy.claim);
    this.registerFunc(GatherActConst.GATHER_RANK_REQ, this.proxy.claimPlace);
    this.registerFunc(GatherActConst.GATHER_LOAD_RANK_REQ, this.proxy.loadRanks);
  }
}
