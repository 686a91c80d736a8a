import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { MarketActController } from './MarketActController.ts';

export class MarketActProxy extends ActivityBaseProxy<MarketActController> {
  buy = (id: number) => this.act('MARKET_RECHARGE_REQ', { id });
}
