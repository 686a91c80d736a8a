import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { NanmanController } from './NanmanController.ts';

export class NanmanProxy extends ActivityBaseProxy<NanmanController> {
  finishMission = (tid: number) => void this.actAndShow('TRIBES_MISSION_FINISH_REQ', { tid }, 7307);
  buy = (tid: number) => void this.actAndShow('TRIBES_SHOP_BUY_REQ', { tid }, 5104);
  claimRank = () => void this.act('TRIBES_GET_RANK_REQ', {});
  claimLeagueRank = () => void this.act('TRIBES_LEAGUE_RANK_REQ', {});
}
