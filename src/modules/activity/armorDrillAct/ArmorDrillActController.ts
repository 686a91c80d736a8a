import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ArmorDrillActModel } from './ArmorDrillActModel.ts';
import { ArmorDrillActView } from './ArmorDrillActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ArmorDrillAct]: ArmorDrillActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArmorDrillActView]: ArmorDrillActView;
  }
}

/** Makes tries of the war drill cheaper; the drill reads it. */
export class ArmorDrillActController extends eventController(ArmorDrillActModel) {}

addEventPage(ViewConst.ArmorDrillActView, { ArmorDrillActView });
