import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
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
export class NationalDayActController extends BaseController<NationalDayActModel> {
  private readonly proxy = new NationalDayActProxy(this);

  constructor() {
    super();
    this.model = new NationalDayActModel();
    addEventPage(ViewConst.NationalDayActView, { NationalDayActView });
    const box = [ViewConst.NationalDayActBoxView, { NationalDayActBoxView }, LayerManager.UI_Popup] as const;
    App.ViewManager.registerAll([box], this);
    this.registerFunc(NationalDayActConst.PLACARD_GIVE_PLATES_REQ, this.proxy.give);
    this.registerFunc(NationalDayActConst.PLACARD_EXCHANGE_PLATES_REQ, this.proxy.exchange);
    this.registerFunc(NationalDayActConst.PLACARD_EXCHANGE_CAUTION_REQ, this.proxy.remind);
    this.registerFunc(NationalDayActConst.PLACARD_DAY_GIFT_REQ, this.proxy.takeGift);
  }
}
