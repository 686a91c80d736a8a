import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { ArmorFosterController } from './ArmorFosterController.ts';

export class ArmorFosterProxy extends ActivityBaseProxy<ArmorFosterController> {
  buy = (i: number) => this.act('ARMORFOSTER_PURCHASE_REQ', { i }, 1572);
}
