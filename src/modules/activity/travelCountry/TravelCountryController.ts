import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { TravelCountryConst } from './TravelCountryConst.ts';
import { TravelCountryModel } from './TravelCountryModel.ts';
import { TravelCountryProxy } from './TravelCountryProxy.ts';
import { TravelCountryView } from './TravelCountryView.ts';
import { TravelGetRecordView } from './TravelGetRecordView.ts';
import { TravelTips } from './TravelTips.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.TravelCountry]: TravelCountryController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.TravelCountryView]: TravelCountryView;
    [ViewConst.TravelTips]: TravelTips;
    [ViewConst.TravelGetRecordView]: TravelGetRecordView;
  }
}

/** The journey: a board of 25 cells, and a die. */
export class TravelCountryController extends eventController(
  TravelCountryModel,
  TravelCountryConst,
  TravelCountryProxy,
  (event) => ({
    TRAVEL_GAME_REQ: event.gameReq,
    TRAVEL_TASK_REQ: event.taskReq,
  }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.TravelTips, { TravelTips }, this, LayerManager.UI_Main);
    App.ViewManager.register(ViewConst.TravelGetRecordView, { TravelGetRecordView }, this, LayerManager.UI_Main);
  }
}

addEventPage(ViewConst.TravelCountryView, { TravelCountryView });
