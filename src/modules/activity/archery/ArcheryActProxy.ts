import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { Draw } from './ArcheryActConst.ts';
import type { ArcheryActController } from './ArcheryActController.ts';

export class ArcheryActProxy extends ActivityBaseProxy<ArcheryActController> {
  /** Its prizes appear when the arrow has hit. */
  shoot = (type: Draw) => this.request('SHOOT_REQ', { type }, this.mergeUnseen);
  claim = (count: string) => this.act('SHOOT_COUNT_REQ', { count }, 7307);
  openBox = () => this.act('SHOOT_SIGN_REQ', {}, 7307);
}
