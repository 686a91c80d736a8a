import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { CoinTreasureConst } from './CoinTreasureConst.ts';
import { CoinTreasureModel } from './CoinTreasureModel.ts';
import { CoinTreasureProxy } from './CoinTreasureProxy.ts';
import { CoinTreasureView } from './CoinTreasureView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.CoinTreasure]: CoinTreasureController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CoinTreasureView]: CoinTreasureView;
  }
}

/** A box of coins for each day. */
export class CoinTreasureController extends BaseController<CoinTreasureModel> {
  private readonly proxy = new CoinTreasureProxy(this);

  constructor() {
    super();
    this.model = new CoinTreasureModel();
    addEventPage(ViewConst.CoinTreasureView, { CoinTreasureView });
    this.registerFunc(CoinTreasureConst.COIN_RECEIVE_REQ, this.proxy.claim);
  }
}
