import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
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
export class TimeLimitRecController extends BaseController<TimeLimitRecModel> {
  private readonly proxy = new TimeLimitRecActProxy(this);

  constructor() {
    super();
    this.model = new TimeLimitRecModel();
    addEventPage(ViewConst.TimeLimitRecAct, { TimeLimitRecView });
    this.registerFunc(TimeLimitRecActConst.ATTENTIONACT_ATT_REQ, this.proxy.sendRecruitHeroReq);
  }
}
