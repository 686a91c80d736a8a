import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { ArmyExploreActModel } from './ArmyExploreActModel.ts';

export class ArmyExploreActProxy extends ActivityBaseProxy<ArmyExploreActModel> {
  lotter = (type: number) =>
    this.requestInTurn('EXPLOREACT_LOTTER_REQ', { type }, (body, key) => {
      this.mergeUnseen(body, key);
      // Who has left the ruins sees what was found there all the same.
      if (!App.ViewManager.isOpen(ViewConst.ArmyExploreActExplore))
        App.ViewManager.open(ViewConst.ArmyExploreActGetReward, body);
    });

  getAward = () => this.act('EXPLOREACT_GETAWARD_REQ', {}, 7307);
}
