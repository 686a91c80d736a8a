import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { MarketActConst } from './MarketActConst.ts';
import { MarketActMainView } from './MarketActMainView.ts';
import { MarketActModel } from './MarketActModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.MarketAct]: MarketActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.MarketAct]: MarketActMainView;
  }
}

/** Packs for gold. */
export class MarketActController extends eventController(MarketActModel, MarketActConst, (event) => ({
  MARKET_RECHARGE_REQ: (id) => event.act('MARKET_RECHARGE_REQ', { id }),
})) {}

addEventPage(ViewConst.MarketAct, { MarketActMainView });
