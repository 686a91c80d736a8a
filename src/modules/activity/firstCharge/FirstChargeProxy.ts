import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { FirstChargeModel } from './FirstChargeModel.ts';
import { chapterCount } from './FirstChargeVo.ts';

export class FirstChargeProxy extends ActivityBaseProxy<FirstChargeModel> {
  claim = (): void => {
    this.request('FIRSTPAY_GETAWARD_REQ', {}, (update, key) => {
      // With the last gift the event goes from the hub and from the home screen.
      if (update.aw && update.aw.length >= chapterCount) this.model.isExist = false;
      this.merge(update, key);
    });
  };
}
