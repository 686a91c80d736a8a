import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TravelCountryController } from './TravelCountryController.ts';

export class TravelCountryProxy extends ActivityBaseProxy<TravelCountryController> {
  constructor(controller: TravelCountryController) {
    super(controller);
    // The board plays what this very message says: the record keeps older things, too.
    this.listen('TRAVEL_RES', (body, key) => {
      this.model.updateActivityByServer(body);
      this.model.notify(key, body);
      ItemUtils.showItems(body.ob);
    });
  }

  gameReq = () => this.request('TRAVEL_REQ', {});
  taskReq = (id: string) => this.actAndShow('TRAVEL_TARGET_REQ', { id });
}
