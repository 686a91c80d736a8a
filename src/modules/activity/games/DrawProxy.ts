import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { EventModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';

/** Base of the proxies of games in which some draws are free. */
export class DrawProxy<Model extends EventModel> extends ActivityBaseProxy<Model> {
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
