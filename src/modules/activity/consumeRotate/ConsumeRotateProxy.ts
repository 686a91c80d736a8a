import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { ConsumeRotateModel } from './ConsumeRotateModel.ts';

export class ConsumeRotateProxy extends ActivityBaseProxy<ConsumeRotateModel> {
  consumerotateactLotteryReq = (count: number, showAction = false) =>
    this.request('CONSUMEROTATEACT_LOTTERY_REQ', { count }, (body, key) => {
      this.merge(body, key);
      const { show = [] } = body;
      const reveal = () => App.ViewManager.open(ViewConst.ConsumeRotateGetItem, count, show);
      const page = showAction && App.ViewManager.getOpenView(ViewConst.ConsumeRotate);
      if (page) page.startChoujiang(show, reveal);
      else reveal();
    });
}
