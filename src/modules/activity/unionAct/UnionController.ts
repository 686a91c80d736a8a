import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { AllianceContestProxy } from '../allianceContests/AllianceContestProxy.ts';
import { UnionActView } from './UnionActView.ts';
import { UnionConst } from './UnionConst.ts';
import { UnionModel } from './UnionModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.UnionAct]: UnionController;
  }
}

/** Which alliance's members contribute the most. */
export class UnionController extends eventController(UnionModel, UnionConst, AllianceContestProxy, (event) => ({
  UNION_ACT_REQ: (id) => event.act('UNION_ACT_REQ', { id }),
  UNION_ACT_RANK_REQ: () => event.claimPlaceBy('UNION_ACT_RANK'),
})) {}

addEventPage(ViewConst.UnionView, { UnionActView });
