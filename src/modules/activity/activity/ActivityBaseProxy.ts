import { say } from '#common/tips/say.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { AnsweredName, IncomingName, MessageKey, Messages } from '#framework/net/Messages.ts';
import type { ActivityBaseModel } from './ActivityBaseModel.ts';
import type { EventBody } from './messages.ts';

/**
 * Base of the events' proxies. A reply tells what has changed in the event: that goes into its record, and its views hear of
 * it under the reply's key. They also get the reply itself: what is played must not be what an earlier one has left there.
 *
 *     export class LoginActProxy extends ActivityBaseProxy<LoginActController> {
 *       take = (day: number) => this.act('LOGIN_ACT_TAKE_REQ', { day });
 *     }
 */
export class ActivityBaseProxy<
  // biome-ignore lint/suspicious/noExplicitAny: an event's record, whichever it is
  Controller extends BaseController<ActivityBaseModel<any>>,
> extends BaseProxy<Controller> {
  /** `toast`: the id of a text that says what was done. What it has brought is shown by the model. */
  protected act<Name extends AnsweredName>(name: Name, body: Messages[Name], toast?: number): ServerRequest {
    return this.request(name, body, (update, key) => {
      if (toast) say(toast);
      this.merge(update, key);
    });
  }

  /** Also for pushes of the event: `this.listen('WISH_PUSH', this.merge)`. */
  protected readonly merge = (update: object, key: MessageKey<IncomingName>): void => {
    this.model.updateActivityByServer(update);
    this.model.notify(key, update);
  };

  /** For a reply whose things a view shows itself, once the arrow has hit or the wheel stands still. */
  protected readonly mergeUnseen = (update: EventBody, key: MessageKey<IncomingName>): void => {
    const { ob: _, ...news } = update;
    this.model.updateActivityByServer(news);
    this.model.notify(key, update);
  };
}
