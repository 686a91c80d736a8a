import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { BattleRankController } from './BattleRankController.ts';

export class BattleRankProxy extends ActivityBaseProxy<BattleRankController> {
  claimPlace = () => this.act('DRAGON_RANK_REQ', {});
}
