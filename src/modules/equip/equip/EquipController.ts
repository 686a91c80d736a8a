import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EquipConst } from './EquipConst.ts';
import { EquipModel } from './EquipModel.ts';
import { EquipProxy } from './EquipProxy.ts';
import { views } from './views.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Equip]: EquipController;
  }
}

/** Equipment: a hero wears one piece of each of six kinds. */
export class EquipController extends BaseController<EquipModel> {
  private readonly proxy = new EquipProxy(this);

  constructor() {
    super();
    const { proxy } = this;
    this.model = new EquipModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(EquipConst.EQUIP_LOAD_REQ, proxy.sendEquipLoadReq);
    this.registerFunc(EquipConst.EQUIP_PUT_ON_REQ, proxy.sendEquipPutOnReq);
    this.registerFunc(EquipConst.EQUIP_TAKE_OFF_REQ, proxy.sendEquipTakeOffReq);
    this.registerFunc(EquipConst.EQUIP_INTENSIFY_REQ, proxy.equipIntensifyReq);
    this.registerFunc(EquipConst.EQUIP_LOCK_REQ, proxy.equipLockReq);
    this.registerFunc(EquipConst.EQUIP_SHARE_REQ, proxy.equipShareReq);
    this.registerFunc(EquipConst.EQUIP_DILATATION_CAPACITY_REQ, proxy.equipExpandReq);
  }
}
