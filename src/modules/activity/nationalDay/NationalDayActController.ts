import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { NationalDayActBoxView } from './NationalDayActBoxView.ts';
import { NationalDayActConst } from './NationalDayActConst.ts';
import { NationalDayActModel } from './NationalDayActModel.ts';
import { NationalDayActProxy } from './NationalDayActProxy.ts';
import { NationalDayActView } from './NationalDayActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.NationalDayAct]: NationalDayActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.NationalDayActView]: NationalDayActView;
    [ViewConst.NationalDayActBoxView]: NationalDayActBoxView;
  }
}

/** Placards are collected, given to friends and exchanged in sets. */
export class NationalDayActController extends eventController(
  NationalDayActModel,
  NationalDayActConst,
  NationalDayActProxy,
  (event) => ({
    PLACARD_GIVE_PLATES_REQ: event.give,
    PLACARD_EXCHANGE_PLATES_REQ: event.exchange,
    PLACARD_EXCHANGE_CAUTION_REQ: event.remind,
    PLACARD_DAY_GIFT_REQ: event.takeGift,
  }),
) {
  constructor() {
    super();
    const box = [ViewConst.NationalDayActBoxView, { NationalDayActBoxView }, LayerManager.UI_Popup] as const;
    App.ViewManager.registerAll([box], this);
  }
}

addEventPage(ViewConst.NationalDayActView, { NationalDayActView });
