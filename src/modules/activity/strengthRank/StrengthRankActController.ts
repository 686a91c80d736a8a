import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { StrengthRankActConst } from './StrengthRankActConst.ts';
import { StrengthRankActModel } from './StrengthRankActModel.ts';
import { StrengthRankActProxy } from './StrengthRankActProxy.ts';
import { StrengthRankActView } from './StrengthRankActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.StrengthRank]: StrengthRankActController;
  }
}

/** Who has the most power. */
export class StrengthRankActController extends BaseController<StrengthRankActModel> {
  private readonly proxy = new StrengthRankActProxy(this);

  constructor() {
    super();
    this.model = new StrengthRankActModel();
    addEventPage(ViewConst.StrengthRankAct, { StrengthRankActView });
    this.registerFunc(StrengthRankActConst.STRENGTHRANK_GETAWARD_REQ, this.proxy.claimPlace);
    this.registerFunc(StrengthRankActConst.STRENGTHRANK_FIRSTPLAYERINFO_REQ, this.proxy.loadFirst);
    this.registerFunc(StrengthRankActConst.SCORERANK_TARGETAWARD_REQ, this.proxy.claim);
  }
}
