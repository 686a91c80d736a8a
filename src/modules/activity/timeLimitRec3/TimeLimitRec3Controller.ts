import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { TimeLimitRecActConst } from '../timeLimitRec/TimeLimitRecActConst.ts';
import { TimeLimitRec3Model } from './TimeLimitRec3Model.ts';
import { TimeLimitRec3View } from './TimeLimitRec3View.ts';
import { TimeLimitRecAct3Proxy } from './TimeLimitRecAct3Proxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TimeLimitRec3]: TimeLimitRec3Controller;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TimeLimitRecAct3]: TimeLimitRec3View;
  }
}

/** The third event with guests who can be recruited for a few days. */
export class TimeLimitRec3Controller extends eventController(
  TimeLimitRec3Model,
  TimeLimitRecActConst,
  TimeLimitRecAct3Proxy,
  (event) => ({
    ATTENTIONACT_ATT_REQ: event.sendRecruitHeroReq,
  }),
) {}

addEventPage(ViewConst.TimeLimitRecAct3, { TimeLimitRec3View });
