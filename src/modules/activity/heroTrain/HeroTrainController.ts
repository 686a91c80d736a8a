import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { HeroTrainConst } from './HeroTrainConst.ts';
import { HeroTrainModel } from './HeroTrainModel.ts';
import { HeroTrainView } from './HeroTrainView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.HeroTrainAct]: HeroTrainController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HeroTrainAct]: HeroTrainView;
  }
}

/** Goals for those who train their heroes. */
export class HeroTrainController extends eventController(HeroTrainModel, HeroTrainConst, (event) => ({
  TRAINHERO_GETREWARD_REQ: (taskId) => event.act('TRAINHERO_GETREWARD_REQ', { taskId }),
})) {}

addEventPage(ViewConst.HeroTrainAct, { HeroTrainView });
