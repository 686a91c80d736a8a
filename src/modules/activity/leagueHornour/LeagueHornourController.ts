import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { AllianceContestProxy } from '../allianceContests/AllianceContestProxy.ts';
import { LeagueHornourConst } from './LeagueHornourConst.ts';
import { LeagueHornourModel } from './LeagueHornourModel.ts';
import { LeagueHornourView } from './LeagueHornourView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueHornour]: LeagueHornourController;
  }
}

/** Members earn honour for their alliance by gathering, plunder and merit. */
export class LeagueHornourController extends eventController(
  LeagueHornourModel,
  LeagueHornourConst,
  AllianceContestProxy,
  (event) => ({
    UNIONGLORY_REQ: () => event.claimPlaceBy('UNIONGLORY'),
  }),
) {}

addEventPage(ViewConst.LeagueHornour, { LeagueHornourView });
