import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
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
export class GatherActController extends eventController(GatherActModel, GatherActConst, GatherActProxy, (event) => ({
  GATHER_STAGE_REQ: event.claim,
  GATHER_RANK_REQ: event.claimPlace,
  GATHER_LOAD_RANK_REQ: event.loadRanks,
})) {}

addEventPage(ViewConst.GatherActView, { GatherActView });
