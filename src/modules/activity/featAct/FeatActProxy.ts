import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { FeatActController } from './FeatActController.ts';

export class FeatActProxy extends ActivityBaseProxy<FeatActController> {
  claim = (num: number) => this.act('MILITARY_STAGE_REQ', { num });
  claimPlace = () => this.act('MILITARY_RANK_REQ', {});
}
