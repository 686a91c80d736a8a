import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { FeatActConst } from './FeatActConst.ts';
import { FeatActModel } from './FeatActModel.ts';
import { FeatActView } from './FeatActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FeatAct]: FeatActController;
  }
}

/** Who earns the most merit. */
export class FeatActController extends eventController(FeatActModel, FeatActConst, (event) => ({
  MILITARY_STAGE_REQ: (num) => event.act('MILITARY_STAGE_REQ', { num }),
  MILITARY_RANK_REQ: () => event.act('MILITARY_RANK_REQ', {}),
})) {}

addEventPage(ViewConst.FeatActView, { FeatActView });
