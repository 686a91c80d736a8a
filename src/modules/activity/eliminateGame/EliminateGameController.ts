import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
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
export class EliminateGameController extends BaseController<EliminateGameModel> {
  private readonly proxy = new EliminateGameProxy(this);

  constructor() {
    super();
    this.model = new EliminateGameModel();
    addEventPage(ViewConst.EliminateGameMainView, { EliminateGameMainView });
    this.registerFunc(EliminateGameConst.ELIMINATE_REQ, this.proxy.play);
    this.registerFunc(EliminateGameConst.ELIMINATE_TARGET_REQ, this.proxy.claim);
  }
}
