import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { AllianceContestProxy } from '../allianceContests/AllianceContestProxy.ts';
import { LeagueStrengthConst } from './LeagueStrengthConst.ts';
import { LeagueStrengthModel } from './LeagueStrengthModel.ts';
import { LeagueStrengthView } from './LeagueStrengthView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueStrength]: LeagueStrengthController;
  }
}

/** Which alliance has the most power. */
export class LeagueStrengthController extends eventController(
  LeagueStrengthModel,
  LeagueStrengthConst,
  AllianceContestProxy,
  (event) => ({
    UNIONSTRENGTH_REQ: () => event.claimPlaceBy('UNIONSTRENGTH'),
  }),
) {}

addEventPage(ViewConst.LeagueStrength, { LeagueStrengthView });
