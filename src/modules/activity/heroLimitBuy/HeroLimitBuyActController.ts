import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { HeroLimitBuyActConst } from './HeroLimitBuyActConst.ts';
import { HeroLimitBuyActModel } from './HeroLimitBuyActModel.ts';
import { HeroLimitBuyActProxy } from './HeroLimitBuyActProxy.ts';
import { HeroLimitBuyActView } from './HeroLimitBuyActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.HeroLimitBuyAct]: HeroLimitBuyActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HeroLimitBuyAct]: HeroLimitBuyActView;
  }
}

/** Packs around single heroes, each for a short time. */
export class HeroLimitBuyActController extends eventController(
  HeroLimitBuyActModel,
  HeroLimitBuyActConst,
  HeroLimitBuyActProxy,
  (event) => ({ FRAGMENTACT_BUY_REQ: event.buy }),
) {
  constructor() {
    super();
    App.ViewManager.register(ViewConst.HeroLimitBuyAct, { HeroLimitBuyActView }, this, LayerManager.UI_Main);
  }
}
