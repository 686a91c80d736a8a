import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { FeatherFosterConst } from './FeatherFosterConst.ts';
import { FeatherFosterMainView } from './FeatherFosterMainView.ts';
import { FeatherFosterModel } from './FeatherFosterModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.FeatherFoster]: FeatherFosterController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FeatherFosterMain]: FeatherFosterMainView;
  }
}

/** More wings can be summoned, and their materials cost less. */
export class FeatherFosterController extends eventController(FeatherFosterModel, FeatherFosterConst, (event) => ({
  WING_BUY_REQ: (id) => event.act('WING_BUY_REQ', { id }, 1572),
})) {}

addEventPage(ViewConst.FeatherFosterMain, { FeatherFosterMainView });
