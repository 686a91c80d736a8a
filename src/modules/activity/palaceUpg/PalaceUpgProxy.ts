import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { PalaceUpgController } from './PalaceUpgController.ts';

export class PalaceUpgProxy extends ActivityBaseProxy<PalaceUpgController> {
  claim = (target: number) =>
    this.request('PALACEUP_GETREWARD_REQ', { target }, (update, key) => {
      this.merge(update, key);
      ItemUtils.showItems(update.o);
    });
}
