import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { BlessShareActController } from './BlessShareActController.ts';

export class BlessShareActProxy extends ActivityBaseProxy<BlessShareActController> {
  claim = () => this.act('UNIONACT_GET_REQ', {}, 20146);
}
