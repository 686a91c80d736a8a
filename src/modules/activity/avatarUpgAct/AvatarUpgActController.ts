import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { AvatarUpgActConst } from './AvatarUpgActConst.ts';
import { AvatarUpgActModel } from './AvatarUpgActModel.ts';
import { AvatarUpgActProxy } from './AvatarUpgActProxy.ts';
import { AvatarUpgActView } from './AvatarUpgActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.AvatarUpgAct]: AvatarUpgActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.AvatarUpgAct]: AvatarUpgActView;
  }
}

/** Rewards for levels that the lord reaches while the event runs. */
export class AvatarUpgActController extends BaseController<AvatarUpgActModel> {
  private readonly proxy = new AvatarUpgActProxy(this);

  constructor() {
    super();
    this.model = new AvatarUpgActModel();
    addEventPage(ViewConst.AvatarUpgAct, { AvatarUpgActView });
    this.registerFunc(AvatarUpgActConst.AVATARUPG_GETAWARD_REQ, this.proxy.claim);
  }
}
