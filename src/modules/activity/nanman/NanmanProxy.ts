import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { NanmanController } from './NanmanController.ts';

export class NanmanProxy extends ActivityBaseProxy<NanmanController> {
  finishMission = (tid: number) => void this.act('TRIBES_MISSION_FINISH_REQ', { tid }, 7307);
  buy = (tid: number) => void this.act('TRIBES_SHOP_BUY_REQ', { tid }, 5104);
  claimRank = () => void this.request('TRIBES_GET_RANK_REQ', {}, this.mergeUnseen);
  claimLeagueRank = () => void this.request('TRIBES_LEAGUE_RANK_REQ', {}, this.mergeUnseen);
}
