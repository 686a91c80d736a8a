import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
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
export class StrengthRankActController extends eventController(
  StrengthRankActModel,
  StrengthRankActConst,
  StrengthRankActProxy,
  (event) => ({
    STRENGTHRANK_GETAWARD_REQ: event.claimPlace,
    STRENGTHRANK_FIRSTPLAYERINFO_REQ: event.loadFirst,
    SCORERANK_TARGETAWARD_REQ: event.claim,
  }),
) {}

addEventPage(ViewConst.StrengthRankAct, { StrengthRankActView });
