import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { MarketActConst } from './MarketActConst.ts';
import { MarketActMainView } from './MarketActMainView.ts';
import { MarketActModel } from './MarketActModel.ts';
import { MarketActProxy } from './MarketActProxy.ts';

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
export class MarketActController extends BaseController<MarketActModel> {
  private readonly proxy = new MarketActProxy(this);

  constructor() {
    super();
    this.model = new MarketActModel();
    addEventPage(ViewConst.MarketAct, { MarketActMainView });
    this.registerFunc(MarketActConst.MARKET_RECHARGE_REQ, this.proxy.buy);
  }
}
