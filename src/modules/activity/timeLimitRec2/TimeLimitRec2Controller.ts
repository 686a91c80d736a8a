import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { TimeLimitRecActConst } from '../timeLimitRec/TimeLimitRecActConst.ts';
import { TimeLimitRec2Model } from './TimeLimitRec2Model.ts';
import { TimeLimitRec2View } from './TimeLimitRec2View.ts';
import { TimeLimitRecAct2Proxy } from './TimeLimitRecAct2Proxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TimeLimitRec2]: TimeLimitRec2Controller;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TimeLimitRecAct2]: TimeLimitRec2View;
  }
}

/** The second event with guests who can be recruited for a few days. */
export class TimeLimitRec2Controller extends eventController(
  TimeLimitRec2Model,
  TimeLimitRecActConst,
  TimeLimitRecAct2Proxy,
  (event) => ({
    ATTENTIONACT_ATT_REQ: event.sendRecruitHeroReq,
  }),
) {}

addEventPage(ViewConst.TimeLimitRecAct2, { TimeLimitRec2View });
