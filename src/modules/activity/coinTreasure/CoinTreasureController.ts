import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { CoinTreasureConst } from './CoinTreasureConst.ts';
import { CoinTreasureModel } from './CoinTreasureModel.ts';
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
export class CoinTreasureController extends eventController(CoinTreasureModel, CoinTreasureConst, (event) => ({
  COIN_RECEIVE_REQ: (day) => event.act('GOLDCOIN_REQ', { day }),
})) {}

addEventPage(ViewConst.CoinTreasureView, { CoinTreasureView });
