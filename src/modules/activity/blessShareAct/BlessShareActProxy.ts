import { say } from '#common/tips/say.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { BlessShareActController } from './BlessShareActController.ts';

export class BlessShareActProxy extends ActivityBaseProxy<BlessShareActController> {
  claim = () =>
    this.request('UNIONACT_GET_REQ', {}, (update, key) => {
      this.merge(update, key);
      say(20146);
    });
}
