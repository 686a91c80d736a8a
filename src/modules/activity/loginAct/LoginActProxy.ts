import { CollectConst } from '#boot/platform/CollectConst.ts';
import { FireEventType } from '#boot/platform/FireEventType.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { LoginActModel } from './LoginActModel.ts';

const { COLLECT, UPDATEROLE } = FireEventType;

/** What channels want to know of players who come back. The second day counts twice as a point. */
const points: Readonly<Record<number, () => unknown>> = {
  2() {
    void platform.fireEvent(COLLECT, CollectConst.ADDTOCART);
    void platform.fireEvent(UPDATEROLE, 'retention_2nd');
    void platform.fireEvent(COLLECT, CollectConst.ADDTOCART);
  },
  3() {
    void platform.fireEvent(UPDATEROLE, 'retention_3nd');
    void platform.fireEvent(COLLECT, CollectConst.SUBSCRIBE);
  },
  7() {
    void platform.fireEvent(UPDATEROLE, 'retention_7nd');
    void platform.fireEvent(COLLECT, CollectConst.D7RETENTION);
  },
};

export class LoginActProxy extends ActivityBaseProxy<LoginActModel> {
  private claim: { readonly day: number; readonly request: ServerRequest } | undefined;

  take = (day: number): void => {
    // A second tap claims nothing, so the channel must not hear of it.
    if (this.claim?.day === day && this.claim.request.waiting) return;
    points[day]?.();
    this.claim = { day, request: this.act('LOGIN_ACT_TAKE_REQ', { day }) };
  };
}
