import { BaseProxy } from '#framework/BaseProxy.ts';
import type { FightController } from './FightController.ts';

export class FightProxy extends BaseProxy<FightController> {
  getReport = (as: string, ds: string) =>
    this.requestOnce('GET_RPT_REQ', { as, ds }, ({ rpt }, key) => {
      this.model.testReport = rpt;
      this.model.notify(key);
    });
}
