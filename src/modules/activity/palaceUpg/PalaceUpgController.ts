import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { PalaceUpgConst } from './PalaceUpgConst.ts';
import { PalaceUpgModel } from './PalaceUpgModel.ts';
import { PalaceUpgProxy } from './PalaceUpgProxy.ts';
import { PalaceUpgView } from './PalaceUpgView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.PalaceUpg]: PalaceUpgController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.PalaceUpg]: PalaceUpgView;
  }
}

/** Rewards for levels of the palace. */
export class PalaceUpgController extends BaseController<PalaceUpgModel> {
  private readonly proxy = new PalaceUpgProxy(this);

  constructor() {
    super();
    this.model = new PalaceUpgModel();
    addEventPage(ViewConst.PalaceUpg, { PalaceUpgView });
    this.registerFunc(PalaceUpgConst.PALACEUPG_GETAWARD_REQ, this.proxy.claim);
  }
}
