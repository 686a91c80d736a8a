import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { LeagueStrengthConst } from './LeagueStrengthConst.ts';
import { LeagueStrengthModel } from './LeagueStrengthModel.ts';
import { LeagueStrengthProxy } from './LeagueStrengthProxy.ts';
import { LeagueStrengthView } from './LeagueStrengthView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueStrength]: LeagueStrengthController;
  }
}

/** Which alliance has the most power. */
export class LeagueStrengthController extends BaseController<LeagueStrengthModel> {
  private readonly proxy = new LeagueStrengthProxy(this);

  constructor() {
    super();
    this.model = new LeagueStrengthModel();
    addEventPage(ViewConst.LeagueStrength, { LeagueStrengthView });
    this.registerFunc(LeagueStrengthConst.UNIONSTRENGTH_REQ, this.proxy.claimPlace);
  }
}
