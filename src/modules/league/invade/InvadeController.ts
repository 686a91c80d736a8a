import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { InvadeConst } from './InvadeConst.ts';
import { InvadeModel } from './InvadeModel.ts';
import { InvadeProxy } from './InvadeProxy.ts';
import './marchName.ts';
import { views } from './views.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Invade]: InvadeController;
  }
}

/** The invasion trial: an alliance calls it, and its members beat off one wave after the other. */
export class InvadeController extends BaseController<InvadeModel> {
  private readonly proxy = new InvadeProxy(this);

  constructor() {
    super();
    this.model = new InvadeModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(InvadeConst.INVADE_LOAD_REQ, this.proxy.load);
    this.registerFunc(InvadeConst.INVADE_OPEN_REQ, this.proxy.open);
    this.registerFunc(InvadeConst.INVADE_GETRANKAWARD_REQ, this.proxy.claimPlace);
    this.registerFunc(InvadeConst.INVADE_GETAWARD_REQ, this.proxy.claimGoal);
  }
}
