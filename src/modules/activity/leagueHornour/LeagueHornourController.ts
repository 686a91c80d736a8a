import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { LeagueHornourConst } from './LeagueHornourConst.ts';
import { LeagueHornourModel } from './LeagueHornourModel.ts';
import { LeagueHornourProxy } from './LeagueHornourProxy.ts';
import { LeagueHornourView } from './LeagueHornourView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueHornour]: LeagueHornourController;
  }
}

/** Members earn honour for their alliance by gathering, plunder and merit. */
export class LeagueHornourController extends BaseController<LeagueHornourModel> {
  private readonly proxy = new LeagueHornourProxy(this);

  constructor() {
    super();
    this.model = new LeagueHornourModel();
    addEventPage(ViewConst.LeagueHornour, { LeagueHornourView });
    this.registerFunc(LeagueHornourConst.UNIONGLORY_REQ, this.proxy.claimPlace);
  }
}
