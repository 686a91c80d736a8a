import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { StrengthRankActModel } from './StrengthRankActModel.ts';

export class StrengthRankActProxy extends ActivityBaseProxy<StrengthRankActModel> {
  claimPlace = () => this.act('SCORERANK_RANKAWARD_REQ', {});
  claim = (target: number) => this.act('SCORERANK_TARGETAWARD_REQ', { target });

  loadFirst = () =>
    this.requestAlways('SCORERANK_LOADFIRST_REQ', {}, (first, key) => {
      this.model.updateFirPlayerData(first);
      this.model.notify(key);
      ItemUtils.showItems(first.ob);
    });
}
