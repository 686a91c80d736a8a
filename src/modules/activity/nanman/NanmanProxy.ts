import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { NanmanController } from './NanmanController.ts';

export class NanmanProxy extends ActivityBaseProxy<NanmanController> {
  finishMission = (tid: number) => this.gain('TRIBES_MISSION_FINISH_REQ', tid, 7307);
  buy = (tid: number) => this.gain('TRIBES_SHOP_BUY_REQ', tid, 5104);
  claimRank = () => void this.act('TRIBES_GET_RANK_REQ', {});
  claimLeagueRank = () => void this.act('TRIBES_LEAGUE_RANK_REQ', {});

  private gain(name: 'TRIBES_MISSION_FINISH_REQ' | 'TRIBES_SHOP_BUY_REQ', tid: number, tip: number): void {
    this.request(name, { tid }, (update, key) => {
      this.merge(update, key);
      say(tip);
      ItemUtils.showItems(update.ob);
    });
  }
}
