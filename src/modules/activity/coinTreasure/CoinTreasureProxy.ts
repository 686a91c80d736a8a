import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { CoinTreasureController } from './CoinTreasureController.ts';

export class CoinTreasureProxy extends ActivityBaseProxy<CoinTreasureController> {
  claim = (day: number) => this.act('GOLDCOIN_REQ', { day });
}
