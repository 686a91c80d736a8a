import { say } from '#common/tips/say.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { WishController } from './WishController.ts';

export class WishProxy extends ActivityBaseProxy<WishController> {
  wish = (id: string, cont: string) =>
    this.request('WISH_GIFT_REQ', { id, cont }, (update, key) => {
      this.merge(update, key);
      say(20503);
    });
}
