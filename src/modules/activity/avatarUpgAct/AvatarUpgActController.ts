import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { AvatarUpgActConst } from './AvatarUpgActConst.ts';
import { AvatarUpgActModel } from './AvatarUpgActModel.ts';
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
export class AvatarUpgActController extends eventController(AvatarUpgActModel, AvatarUpgActConst, (event) => ({
  AVATARUPG_GETAWARD_REQ: (target) => event.act('AVATARUP_GETREWARD_REQ', { target }),
})) {}

addEventPage(ViewConst.AvatarUpgAct, { AvatarUpgActView });
