import { handleReply } from '#common/records/handleReply.ts';
import { Toast } from '#common/tips/Toast.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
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
    this.registerFunc(CurrencyConst.AVATAR_CURRENCY_CONVERSION_RES, this.conversionRes);
    this.registerFunc(CurrencyConst.AVATAR_CANCEL_TIP_REQ, this.currencyProxy.cancelTipReq);
    this.registerFunc(CurrencyConst.AVATAR_CANCEL_TIP_RES, this.cancelTipRes);
  }

  openCurrencyConvertionView(): void {
    App.ViewManager.open(ViewConst.CurrencyConversion);
  }

  closeCurrencyConvertionView(): void {
    App.ViewManager.close(ViewConst.CurrencyConversion);
  }

  /** The balances have come before, with the player's record. */
  private conversionRes(reply: ServerMessage): void {
    const message = ProtoType.AVATAR_CURRENCY_CONVERSION_RES;
    if (handleReply(reply, { model: this.model, message })) Toast.showTipsDownToUp(App.tr('转换成功'));
  }

  private cancelTipRes(reply: ServerMessage<MessageBody<'AVATAR_CANCEL_TIP_RES'>>): void {
    const into = modelOf(ControllerConst.Avatar)?.avatarInfo;
    handleReply(reply, { into, model: this.model, message: ProtoType.AVATAR_CANCEL_TIP_RES });
  }
}

registerClass('CurrencyController', CurrencyController);
