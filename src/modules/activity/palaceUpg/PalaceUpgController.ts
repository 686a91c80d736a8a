/*
 * Joins the model, the function and the page of the palace's level rewards. A claim comes in with
 * the level of the reward and leaves as `PALACEUP_GETREWARD_REQ`, with that level in `target`. The
 * page is added when this module is loaded, outside the class, so importing it is enough.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { PalaceUpgConst } from './PalaceUpgConst.ts';
import { PalaceUpgModel } from './PalaceUpgModel.ts';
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
export class PalaceUpgController extends eventController(PalaceUpgModel, PalaceUpgConst, (event) => ({
  PALACEUPG_GETAWARD_REQ: (target) => event.act('PALACEUP_GETREWARD_REQ', { target }),
})) {}

addEventPage(ViewConst.PalaceUpg, { PalaceUpgView });
