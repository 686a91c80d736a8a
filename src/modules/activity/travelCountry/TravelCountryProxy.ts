import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TravelCountryController } from './TravelCountryController.ts';

export class TravelCountryProxy extends ActivityBaseProxy<TravelCountryController> {
  constructor(controller: TravelCountryController) {
    super(controller);
    this.listen('TRAVEL_RES', this.merge);
  }

  gameReq = () => this.request('TRAVEL_REQ', {});
  taskReq = (id: string) => this.act('TRAVEL_TARGET_REQ', { id });
}
