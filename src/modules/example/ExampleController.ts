/*
 * Ties the example page to the rest of the client: it registers the views, sends a purchase out
 * through the proxy and takes in the reply. Request and reply meet only through their function
 * ids, so both must be registered here.
 */
import { handleReply } from '#common/records/handleReply.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { ExampleConst } from './ExampleConst.ts';
import { ExampleProxy } from './ExampleProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    /**
     * Exists for the type checker alone: it gives the controller's id its class.
     */
    [ControllerConst.Example]: ExampleController;
  }
}

/** The module to copy from: a page on which the player buys things. Nothing in the game leads there. */
export class ExampleController extends BaseController<undefined> {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
    this.registerFunc(ExampleConst.EXAMPLE_BUY_REQ, new ExampleProxy(this).buyReq);
    // Handed over without binding, which works as long as `buyRes` doesn't use `this`.
    this.registerFunc(ExampleConst.EXAMPLE_BUY_RES, this.buyRes);
  }

  private buyRes(reply: ServerMessage<MessageBody<'EXAMPLE_BUY_RES'>>): void {
    // The bought things are in `ob` of the reply, and they are passed on as rewards.
    handleReply(reply, { rewards: ({ ob }) => ob });
  }
}
