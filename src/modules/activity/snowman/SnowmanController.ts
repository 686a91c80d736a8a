import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import './mapObjects.ts';
import { SnowmanConst } from './SnowmanConst.ts';
import { SnowmanMainView } from './SnowmanMainView.ts';
import { SnowmanModel } from './SnowmanModel.ts';
import { SnowmanProxy } from './SnowmanProxy.ts';
import { SnowmanRebelView } from './SnowmanRebelView.ts';
import './formation.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Snowman]: SnowmanController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SnowmanMainView]: SnowmanMainView;
    [ViewConst.SnowmanRebelView]: SnowmanRebelView;
  }
}

/** Now and then a snowman walks the world, and each lord takes chests from it. */
export class SnowmanController extends eventController(SnowmanModel, SnowmanConst, SnowmanProxy, (event) => ({
  SNOWMAN_LOAD_REQ: event.load,
})) {
  constructor() {
    super();
    App.ViewManager.registerAll([[ViewConst.SnowmanRebelView, { SnowmanRebelView }, LayerManager.UI_Main]], this);
  }
}

addEventPage(ViewConst.SnowmanMainView, { SnowmanMainView });
