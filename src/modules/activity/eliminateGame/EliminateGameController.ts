import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { EliminateGameConst } from './EliminateGameConst.ts';
import { EliminateGameMainView } from './EliminateGameMainView.ts';
import { EliminateGameModel } from './EliminateGameModel.ts';
import { EliminateGameProxy } from './EliminateGameProxy.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.EliminateGame]: EliminateGameController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.EliminateGameMainView]: EliminateGameMainView;
  }
}

/** Pieces of one kind that touch are cleared together. */
export class EliminateGameController extends eventController(
  EliminateGameModel,
  EliminateGameConst,
  EliminateGameProxy,
  (event) => ({
    ELIMINATE_REQ: event.play,
    ELIMINATE_TARGET_REQ: event.claim,
  }),
) {}

addEventPage(ViewConst.EliminateGameMainView, { EliminateGameMainView });
