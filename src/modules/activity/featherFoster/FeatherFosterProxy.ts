import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { FeatherFosterController } from './FeatherFosterController.ts';

export class FeatherFosterProxy extends ActivityBaseProxy<FeatherFosterController> {
  buy = (id: number) => this.act('WING_BUY_REQ', { id }, 1572);
}
