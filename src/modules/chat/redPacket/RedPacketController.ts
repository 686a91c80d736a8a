/*
 * Joins the parts of the red packets: function ids lead to requests of the proxy, and the model
 * and the views are tied to this controller. The rain leaves its unfinished packets in `copyData`
 * when it closes and takes them out again when it opens.
 */
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import { addArrival } from '#framework/scene/arrivals.ts';
import { RedPacketConst } from './RedPacketConst.ts';
import { RedPacketModel } from './RedPacketModel.ts';
import { RedPacketProxy } from './RedPacketProxy.ts';
import type { Fall } from './rain/RedPacket.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.RedPacket]: RedPacketController;
  }
}

/** Gifts of gold in the chat: sending them, their rain, and grabbing a share. */
export class RedPacketController extends BaseController<RedPacketModel> {
  /** The packets that were falling when a change of scene closed the rain. */
  @ofLord accessor copyData: Fall[] = [];
  /**
   * Field initialisers run as soon as `super()` returns, so the proxy is there when its functions
   * are registered below.
   */
  private readonly proxy = new RedPacketProxy(this);

  constructor() {
    super();
    this.model = new RedPacketModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(RedPacketConst.ENVELOPE_SEND_REQ, this.proxy.sendToChannel);
    this.registerFunc(RedPacketConst.ENVELOPE_SEND_FRIEND_REQ, this.proxy.sendToFriend);
    this.registerFunc(RedPacketConst.ENVELOPE_CHECK_REQ, this.proxy.check);
    this.registerFunc(RedPacketConst.ENVELOPE_GRAB_REQ, this.proxy.grab);
    this.registerFunc(RedPacketConst.openRedPacketDropViewCheck, () => {
      // Life also runs down during the fall: of 20 seconds, -5 are left after 25 ticks, and such a
      // packet does not come back.
      this.copyData = this.copyData.filter(({ lifeTime }) => lifeTime > 0);
      if (this.copyData.length > 0) App.ViewManager.open(ViewConst.RedPacketsDrop);
    });
  }
}

addArrival(() => App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.openRedPacketDropViewCheck));
