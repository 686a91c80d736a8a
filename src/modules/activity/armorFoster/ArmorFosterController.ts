import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ArmorFosterConst } from './ArmorFosterConst.ts';
import { ArmorFosterMainView } from './ArmorFosterMainView.ts';
import { ArmorFosterModel } from './ArmorFosterModel.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ArmorFoster]: ArmorFosterController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArmorFosterMain]: ArmorFosterMainView;
  }
}

/** Strengthening charts costs less, and so do their materials. */
export class ArmorFosterController extends eventController(ArmorFosterModel, ArmorFosterConst, (event) => ({
  ARMORFOSTER_PURCHASE_REQ: (i) => event.act('ARMORFOSTER_PURCHASE_REQ', { i }, 1572),
})) {}

addEventPage(ViewConst.ArmorFosterMain, { ArmorFosterMainView });
