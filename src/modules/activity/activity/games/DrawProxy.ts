import type { BaseController } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { ActivityBaseModel } from '../ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../ActivityBaseProxy.ts';

/** Base of the proxies of games in which some draws are free. */
export class DrawProxy<
  // biome-ignore lint/suspicious/noExplicitAny: an event's record, whichever it is
  Controller extends BaseController<ActivityBaseModel<any>>,
> extends ActivityBaseProxy<Controller> {
  private readonly draws = new Map<number, ServerRequest>();

  /**
   * Not sent while a draw of that kind waits for its reply, whatever was sent after it: until then the lord still sees that
   * it is free, and the second one would cost him something.
   */
  protected drawOnce(kind: number, send: () => ServerRequest): ServerRequest {
    const known = this.draws.get(kind);
    if (known?.waiting) return known;
    const draw = send();
    this.draws.set(kind, draw);
    return draw;
  }
}
