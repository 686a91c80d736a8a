import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { FosterController } from './FosterController.ts';

export class FosterProxy extends ActivityBaseProxy<FosterController> {
  buy = (id: number) => this.act('FOSTER_REQ', { id }, 1572);
}
