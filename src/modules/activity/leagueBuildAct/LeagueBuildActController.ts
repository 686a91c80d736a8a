import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { LeagueBuildActModel } from './LeagueBuildActModel.ts';
import { LeagueBuildActView } from './LeagueBuildActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.LeagueBuildAct]: LeagueBuildActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.LeagueBuildActView]: LeagueBuildActView;
  }
}

/** Alliance buildings are built faster. */
export class LeagueBuildActController extends eventController(LeagueBuildActModel) {}

addEventPage(ViewConst.LeagueBuildActView, { LeagueBuildActView });
