import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { AvatarUpgActController } from './AvatarUpgActController.ts';

export class AvatarUpgActProxy extends ActivityBaseProxy<AvatarUpgActController> {
  claim = (target: number) => this.act('AVATARUP_GETREWARD_REQ', { target });
}
