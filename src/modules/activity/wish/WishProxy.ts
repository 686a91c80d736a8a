import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { WishController } from './WishController.ts';

export class WishProxy extends ActivityBaseProxy<WishController> {
  wish = (id: string, cont: string) => this.act('WISH_GIFT_REQ', { id, cont }, 20503);
}
