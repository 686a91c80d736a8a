import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { HeroRebornActController } from './HeroRebornActController.ts';

export class HeroRebornActProxy extends ActivityBaseProxy<HeroRebornActController> {
  reset = (hid: number) => this.act('HERORESET_REQ', { hid });
}
