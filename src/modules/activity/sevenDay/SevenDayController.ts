import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { SevenDayAwardView } from './SevenDayAwardView.ts';
import { SevenDayConst } from './SevenDayConst.ts';
import { SevenDayModel } from './SevenDayModel.ts';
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
export class SevenDayController extends eventController(SevenDayModel, SevenDayConst, (event) => ({
  SEVENDAY_BOSS_GET_AWARD_REQ: (taskId) => event.act('SEVENDAY_BOSS_GET_AWARD_REQ', { taskId }),
  SEVENDAY_BOSS_GET_BOX_REQ: () => event.act('SEVENDAY_BOSS_GET_BOX_REQ', {}),
})) {
  constructor() {
    super();
    App.ViewManager.registerAll([[ViewConst.SevenDayAward, { SevenDayAwardView }, LayerManager.UI_Popup]], this);
  }
}

addEventPage(ViewConst.SevenDay, { SevenDayView });
