import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { GrowFundBoxRewardView } from './GrowFundBoxRewardView.ts';
import { GrowFundConst } from './GrowFundConst.ts';
import { GrowFundModel } from './GrowFundModel.ts';
import { GrowFundView } from './GrowFundView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.GrowFund]: GrowFundController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.GrowFundView]: GrowFundView;
    [ViewConst.GrowFundRewardView]: GrowFundBoxRewardView;
  }
}

/** Pays at levels of the lord and of his Palace, once he has bought it; what many lords buy opens boxes for all. */
export class GrowFundController extends eventController(GrowFundModel, GrowFundConst, (event) => ({
  GROWTH_FUND_GETAWARD_REQ: (taskId) => event.act('GROWTH_FUND_GETAWARD_REQ', { taskId }),
  GROWTH_FUND_GET_SEVER_AWARD_REQ: (taskId) => event.act('GROWTH_FUND_GET_SEVER_AWARD_REQ', { taskId }),
})) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.GrowFundRewardView, { GrowFundBoxRewardView }, this, LayerManager.UI_Popup);
  }
}

addEventPage(ViewConst.GrowFundView, { GrowFundView });
