import { registerClass } from '#engine/classes.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { CurrencyConst } from './CurrencyConst.ts';

export class CurrencyProxy extends BaseProxy {
  conversionReq = (num: number) =>
    this.requestById('AVATAR_CURRENCY_CONVERSION_REQ', { num }, CurrencyConst.AVATAR_CURRENCY_CONVERSION_RES);

  cancelTipReq = (type: 1 | 2) =>
    this.requestById('AVATAR_CANCEL_TIP_REQ', { type }, CurrencyConst.AVATAR_CANCEL_TIP_RES);
}

registerClass('CurrencyProxy', CurrencyProxy);
