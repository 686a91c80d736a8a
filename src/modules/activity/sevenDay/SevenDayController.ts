import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { addEventPage } from '../activity/pages.ts';
import { SevenDayAwardView } from './SevenDayAwardView.ts';
import { SevenDayConst } from './SevenDayConst.ts';
import { SevenDayModel } from './SevenDayModel.ts';
import { SevenDayProxy } from './SevenDayProxy.ts';
import { SevenDayView } from './SevenDayView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.SevenDay]: SevenDayController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SevenDay]: SevenDayView;
    [ViewConst.SevenDayAward]: SevenDayAwardView;
  }
}

/** Goals for each of the first seven days, and a chest at their end. */
export class SevenDayController extends BaseController<SevenDayModel> {
  private readonly proxy = new SevenDayProxy(this);

  constructor() {
    super();
    this.model = new SevenDayModel();
    addEventPage(ViewConst.SevenDay, { SevenDayView });
    App.ViewManager.registerAll([[ViewConst.SevenDayAward, { SevenDayAwardView }, LayerManager.UI_Popup]], this);
    this.registerFunc(SevenDayConst.SEVENDAY_BOSS_GET_AWARD_REQ, this.proxy.claim);
    this.registerFunc(SevenDayConst.SEVENDAY_BOSS_GET_BOX_REQ, this.proxy.openBox);
  }
}
