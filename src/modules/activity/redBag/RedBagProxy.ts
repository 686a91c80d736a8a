import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { RedBagController } from './RedBagController.ts';

export class RedBagProxy extends ActivityBaseProxy<RedBagController> {
  claim = (target: string) => this.act('REDPACKET_REWARD_REQ', { target });
}
