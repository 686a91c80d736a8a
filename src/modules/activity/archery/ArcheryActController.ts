import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { ArcheryActConst } from './ArcheryActConst.ts';
import { ArcheryActModel } from './ArcheryActModel.ts';
import { ArcheryActView } from './ArcheryActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.ArcheryAct]: ArcheryActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArcheryAct]: ArcheryActView;
  }
}

/** Shooting at targets, each with prizes of its own. */
export class ArcheryActController extends eventController(ArcheryActModel, ArcheryActConst, (event) => ({
  /** The prizes of a shot appear when the arrow has hit. */
  SHOOT_REQ: (type) => event.actUnseen('SHOOT_REQ', { type }),
  SHOOT_COUNT_REQ: (count) => event.act('SHOOT_COUNT_REQ', { count }, 7307),
  SHOOT_SIGN_REQ: () => event.act('SHOOT_SIGN_REQ', {}, 7307),
})) {}

addEventPage(ViewConst.ArcheryAct, { ArcheryActView });
