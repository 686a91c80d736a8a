import { registerClass } from '#engine/classes.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ShopConst } from './ShopConst.ts';
import type { ShopController } from './ShopController.ts';

export class ShopProxy extends BaseProxy {
  constructor(controller: ShopController) {
    super(controller);
    this.receiveServerMsg(ProtoType.SHOP_TIME_OPEN_PUSH, ShopConst.SHOP_TIME_OPEN_PUSH);
    this.receiveServerMsg(ProtoType.HONORSHOP_UPDATE_PUSH, ShopConst.HONORSHOP_UPDATE_PUSH);
  }

  buy = (pid: number, num: number) => this.request('SHOP_BUY_REQ', { pid, num }, ShopConst.SHOP_BUY_RES);
  buyTimed = (pid: number) => this.request('SHOP_TIME_BUY_REQ', { pid }, ShopConst.SHOP_TIME_BUY_RES);
  refresh = () => this.request('SHOP_TIME_REFRESH_REQ', {}, ShopConst.SHOP_TIME_REFRESH_RES);
  loadState = () => this.request('SHOP_TIME_STATE_REQ', {}, ShopConst.SHOP_TIME_STATE_RES).done();
  seen = () => this.request('SHOP_TIME_RED_REQ', {}, ShopConst.SHOP_TIME_RED_RES);
  loadHonour = () => this.request('HONORSHOP_LOAD_REQ', {}, ShopConst.HONORSHOP_LOAD_RES);
  buyHonour = (pid: number) => this.request('HONORSHOP_BUY_REQ', { pid }, ShopConst.HONORSHOP_BUY_RES);
}

registerClass('ShopProxy', ShopProxy);
