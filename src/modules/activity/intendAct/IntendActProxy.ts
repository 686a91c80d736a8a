import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { IntendActController } from './IntendActController.ts';

export class IntendActProxy extends ActivityBaseProxy<IntendActController> {
  claim = (id: number) => this.act('INTEND_REQ', { id });
}
