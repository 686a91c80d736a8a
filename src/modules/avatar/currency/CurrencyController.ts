import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { CurrencyConst } from './CurrencyConst.ts';
import { CurrencyModel } from './CurrencyModel.ts';
import { CurrencyProxy } from './CurrencyProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Currency]: CurrencyController;
  }
}

/** Gold into coins, and the question before either is spent. */
export class CurrencyController extends BaseController<CurrencyModel> {
  readonly currencyProxy = new CurrencyProxy(this);

  constructor() {
    super();
    this.model = new CurrencyModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(CurrencyConst.AVATAR_CURRENCY_CONVERSION_REQ, this.currencyProxy.conversionReq);
    this.registerFunc(CurrencyConst.AVATAR_CANCEL_TIP_REQ, this.currencyProxy.cancelTipReq);
  }

  openCurrencyConvertionView(): void {
    App.ViewManager.open(ViewConst.CurrencyConversion);
  }

  closeCurrencyConvertionView(): void {
    App.ViewManager.close(ViewConst.CurrencyConversion);
  }
}
