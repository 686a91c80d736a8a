import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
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
export class TimeLimitRec2Controller extends BaseController<TimeLimitRec2Model> {
  private readonly proxy = new TimeLimitRecAct2Proxy(this);

  constructor() {
    super();
    this.model = new TimeLimitRec2Model();
    addEventPage(ViewConst.TimeLimitRecAct2, { TimeLimitRec2View });
    this.registerFunc(TimeLimitRecActConst.ATTENTIONACT_ATT_REQ, this.proxy.sendRecruitHeroReq);
  }
}
