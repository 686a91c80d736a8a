import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { StrengthRankActController } from './StrengthRankActController.ts';

export class StrengthRankActProxy extends ActivityBaseProxy<StrengthRankActController> {
  claimPlace = () => this.act('SCORERANK_RANKAWARD_REQ', {});
  claim = (target: number) => this.act('SCORERANK_TARGETAWARD_REQ', { target });

  loadFirst = () =>
    this.requestAlways('SCORERANK_LOADFIRST_REQ', {}, (first, key) => {
      this.model.updateFirPlayerData(first);
      this.model.notify(key);
      ItemUtils.showItems(first.ob);
    });
}
