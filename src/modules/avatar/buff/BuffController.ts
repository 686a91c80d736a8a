import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BuffConst } from './BuffConst.ts';
import { BuffModel } from './BuffModel.ts';
import { BuffProxy } from './BuffProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Buff]: BuffController;
  }
}

/** What works for the lord for some time. Changes come with the push of changed items. */
export class BuffController extends BaseController<BuffModel> {
  private readonly proxy = new BuffProxy(this);

  constructor() {
    super();
    this.model = new BuffModel(this);
    // Without a promise: the start does not wait for buffs.
    this.registerFunc(BuffConst.BUFF_LOAD_REQ, () => void this.proxy.sendBuffLoadReq());
    App.TimerManager.doTimer(1000, 0, this.checkBuffs, this);
  }

  private checkBuffs(): void {
    this.model.delBuffCheck();
  }
}
