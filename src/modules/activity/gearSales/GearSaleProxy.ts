import { say } from '#common/tips/say.ts';
import type { BaseController } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { AnsweredName, Messages } from '#framework/net/Messages.ts';
import type { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';

export class GearSaleProxy<
  // biome-ignore lint/suspicious/noExplicitAny: an event's record, whichever it is
  Controller extends BaseController<ActivityBaseModel<any>>,
> extends ActivityBaseProxy<Controller> {
  /** Buys a material. */
  protected deal<Name extends AnsweredName>(name: Name, body: Messages[Name]): ServerRequest {
    return this.request(name, body, (update, key) => {
      say(1572);
      this.merge(update, key);
    });
  }
}
