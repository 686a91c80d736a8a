import { handleReply } from '#common/records/handleReply.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ServerMessage } from '#framework/net/ServerMessage.ts';
import { PackConst } from './PackConst.ts';
import { PackModel } from './PackModel.ts';
import { PackProxy } from './PackProxy.ts';
import { bought, changed, chosen, located, used } from './replies.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Pack]: PackController;
  }
}

/** The bag. All gains and losses of all modules come through it. */
export class PackController extends BaseController<PackModel> {
  readonly packProxy = new PackProxy(this);

  constructor() {
    super();
    this.model = new PackModel(this);
    App.ViewManager.registerAll(views, this);
    const { packProxy: proxy } = this;
    this.registerFunc(PackConst.openPackMainView, (tab) => void App.ViewManager.open(ViewConst.PackMainView, tab));
    this.registerFunc(PackConst.closePackMainView, () => App.ViewManager.close(ViewConst.PackMainView));
    this.registerFunc(PackConst.ITEM_LOAD_DATA_REQ, proxy.loadReq);
    this.registerFunc(PackConst.ITEM_LOAD_DATA_RES, this.loaded);
    this.registerFunc(PackConst.ITEM_UPDATE_PUSH, changed);
    this.registerFunc(PackConst.ITEM_BACKPACK_USE_REQ, proxy.useReq);
    this.registerFunc(PackConst.ITEM_BACKPACK_ONE_KEY_USE_REQ, proxy.useAllReq);
    for (const reply of [PackConst.ITEM_BACKPACK_USE_RES, PackConst.ITEM_BACKPACK_ONE_KEY_USE_RES])
      this.registerFunc(reply, (message) => used(this.model, message));
    this.registerFunc(PackConst.ITEM_BACKPACK_BUY_REQ, proxy.buyReq);
    this.registerFunc(PackConst.ITEM_BACKPACK_BUY_RES, bought);
    this.registerFunc(PackConst.ITEM_LUCKY_BAG_USE_REQ, proxy.luckyBagReq);
    this.registerFunc(PackConst.ITEM_LUCKY_BAG_USE_RES, chosen);
    this.registerFunc(PackConst.ITEM_LOCATION_REBEL_HEAD_REQ, proxy.locateReq);
    this.registerFunc(PackConst.ITEM_LOCATION_REBEL_HEAD_RES, located);
    this.registerFunc(PackConst.ITEM_RECHARGECARD_USE_REQ, proxy.cardReq);
    // What it brings comes by itself, like that of any payment.
    this.registerFunc(PackConst.ITEM_RECHARGECARD_USE_RES, handleReply);
  }

  private loaded(reply: ServerMessage<MessageBody<'ITEM_LOAD_DATA_RES'>>): void {
    const { model } = this;
    handleReply(reply, { change: (bag) => model.doLoadData(bag), model, message: ProtoType.ITEM_LOAD_DATA_RES });
  }
}

registerClass('PackController', PackController);
