import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { UnionActView } from './UnionActView.ts';
import { UnionConst } from './UnionConst.ts';
import { UnionModel } from './UnionModel.ts';
import { UnionProxy } from './UnionProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.UnionAct]: UnionController;
  }
}

/** Which alliance's members contribute the most. */
export class UnionController extends BaseController<UnionModel> {
  private readonly proxy = new UnionProxy(this);

  constructor() {
    super();
    this.model = new UnionModel();
    addEventPage(ViewConst.UnionView, { UnionActView });
    this.registerFunc(UnionConst.UNION_ACT_REQ, this.proxy.claim);
    this.registerFunc(UnionConst.UNION_ACT_RANK_REQ, this.proxy.claimPlace);
  }
}
