import type { BaseController } from '#framework/BaseController.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TravelCountryModel } from './TravelCountryModel.ts';

export class TravelCountryProxy extends ActivityBaseProxy<TravelCountryModel> {
  constructor(controller: BaseController<TravelCountryModel>) {
    super(controller);
    this.listen('TRAVEL_RES', this.merge);
  }

  gameReq = () => this.request('TRAVEL_REQ', {});
  taskReq = (id: string) => this.act('TRAVEL_TARGET_REQ', { id });
}
