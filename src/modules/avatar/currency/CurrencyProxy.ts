import { mergeRecord } from '#common/records/mergeRecord.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { CurrencyController } from './CurrencyController.ts';

export class CurrencyProxy extends BaseProxy<CurrencyController> {
  /** The balances come before the reply, with the player's record. */
  conversionReq = (num: number) =>
    this.request('AVATAR_CURRENCY_CONVERSION_REQ', { num }, (_, key) => {
      this.model.notify(key);
      Toast.showTipsDownToUp(App.tr('转换成功'));
    });

  cancelTipReq = (type: 1 | 2) =>
    this.request('AVATAR_CANCEL_TIP_REQ', { type }, (flags, key) => {
      const record = modelOf(ControllerConst.Avatar)?.avatarInfo;
      if (record) mergeRecord(record, flags);
      this.model.notify(key);
    });
}
