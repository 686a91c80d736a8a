/*
 * Sends a spin and shows what it has won, after the wheel has turned if that was asked for.
 */
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { RechargeRotateModel } from './RechargeRotateModel.ts';

export class RechargeRotateProxy extends ActivityBaseProxy<RechargeRotateModel> {
  rechargeRotateReq = (times: number, showAction = false) =>
    this.request('RECHARGE_ROTATE_REQ', { times }, (body, key) => {
      // Comes before the popup is opened, because the popup reads the turns left from the model.
      this.mergeUnseen(body, key);
      const { ob = [] } = body;
      const reveal = () => App.ViewManager.open(ViewConst.RechargeRotateGetItem, times, ob);
      // Without `showAction`, or if the page is not open, there is no wheel to turn and the prizes
      // show at once.
      const page = showAction && App.ViewManager.getOpenView(ViewConst.RechargeRotate);
      if (page) page.startChoujiang(ob, reveal);
      else reveal();
    });
}
