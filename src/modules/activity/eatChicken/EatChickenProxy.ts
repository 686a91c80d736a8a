import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { EatChickenController } from './EatChickenController.ts';

export class EatChickenProxy extends ActivityBaseProxy<EatChickenController> {
  eat = () => this.act('CHICKENDINNER_EAT_REQ', {});
  makeUp = () => this.act('CHICKENDINNER_BACK_REQ', {});
}
