import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { TimeLimitRecActConst } from './TimeLimitRecActConst.ts';
import { TimeLimitRecActProxy } from './TimeLimitRecActProxy.ts';
import { TimeLimitRecModel } from './TimeLimitRecModel.ts';
import { TimeLimitRecView } from './TimeLimitRecView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TimeLimitRec]: TimeLimitRecController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TimeLimitRecAct]: TimeLimitRecView;
  }
}

/** The first event with guests who can be recruited for a few days. */
export class TimeLimitRecController extends eventController(
  TimeLimitRecModel,
  TimeLimitRecActConst,
  TimeLimitRecActProxy,
  (event) => ({
    ATTENTIONACT_ATT_REQ: event.sendRecruitHeroReq,
  }),
) {}

addEventPage(ViewConst.TimeLimitRecAct, { TimeLimitRecView });
