/*
 * Brings the formation charts into the program. Loading it also runs the modules for their
 * building, item kind and shares, which are imported without names. The constructor makes the
 * model, registers the views and ties each id of `ArmorConst` to a method of the proxy, so a call
 * by id ends in a server request whose answer the proxy handles.
 */
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import { ArmorConst } from './ArmorConst.ts';
import { ArmorModel } from './ArmorModel.ts';
import { ArmorProxy } from './ArmorProxy.ts';
import { views } from './views.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Armor]: ArmorController;
  }
}

/** Formation charts: gear of the six positions, which serves whichever hero stands there. */
export class ArmorController extends BaseController<ArmorModel> {
  private readonly proxy = new ArmorProxy(this);

  constructor() {
    super();
    const { proxy } = this;
    this.model = new ArmorModel(this);
    App.ViewManager.registerAll(views, this);
    // The proxy's methods are arrow functions kept in fields, so they still find their own `this`
    // when handed over bare.
    this.registerFunc(ArmorConst.ARMOR_LOAD_REQ, proxy.load);
    this.registerFunc(ArmorConst.ARMOR_DILATATION_REQ, proxy.expand);
    this.registerFunc(ArmorConst.ARMOR_UNLOADING_REQ, proxy.takeOff);
    this.registerFunc(ArmorConst.ARMOR_WEAR_REQ, proxy.wear);
    this.registerFunc(ArmorConst.ARMOR_ONE_WEAR_REQ, proxy.wearBest);
    this.registerFunc(ArmorConst.ARMOR_MOVE_REQ, proxy.move);
    this.registerFunc(ArmorConst.ARMOR_STRENG_REQ, proxy.strengthen);
    this.registerFunc(ArmorConst.ARMOR_SHARE_REQ, proxy.share);
  }
}
