import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { AnsweredName, IncomingName, MessageKey, Messages, Reward } from '#framework/net/Messages.ts';
import type { ActivityBaseModel } from './ActivityBaseModel.ts';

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
  protected act<Name extends AnsweredName>(name: Name, body: Messages[Name]): ServerRequest {
    return this.request(name, body, (update, key) => this.merge(update, key));
  }

  /**
   * The same, and shows the things that the reply has brought. `toast`: the id of a text that says what was done.
   */
  protected actAndShow<Name extends AnsweredName>(name: Name, body: Messages[Name], toast?: number): ServerRequest {
    return this.request(name, body, (update, key) => {
      this.merge(update, key);
      if (toast) say(toast);
      const { ob, reward = ob } = update as { readonly ob?: Reward[]; readonly reward?: Reward[] };
      ItemUtils.showItems(reward);
    });
  }

  /** Also for pushes of the event: `this.listen('WISH_PUSH', this.merge)`. */
  protected readonly merge = (update: object, key: MessageKey<IncomingName>): void => {
    this.model.updateActivityByServer(update);
    this.model.notify(key, update);
  };
}
