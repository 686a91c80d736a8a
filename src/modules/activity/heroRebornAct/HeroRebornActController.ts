import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { ArtifactConst } from '#modules/equip/artifact/ArtifactConst.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { HeroRebornActConst } from './HeroRebornActConst.ts';
import { HeroRebornActModel } from './HeroRebornActModel.ts';
import { HeroRebornActSelectView } from './HeroRebornActSelectView.ts';
import { HeroRebornActView } from './HeroRebornActView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.HeroRebornAct]: HeroRebornActController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.HeroRebornActView]: HeroRebornActView;
    [ViewConst.HeroRebornActSelectView]: HeroRebornActSelectView;
  }
}

/** A hero begins anew, and most of what was spent on him comes back. */
export class HeroRebornActController extends eventController(HeroRebornActModel, HeroRebornActConst, (event) => ({
  HERORESET_REQ(hid) {
    const request = event.act('HERORESET_REQ', { hid });
    // He may have lost his relic, and a push brings only new ones.
    void request.done().then(() => {
      if (request.isAccepted)
        void App.ControllerManager.applyFunc(ControllerConst.Artifact, ArtifactConst.ARTIFACT_LOAD_REQ);
    });
  },
})) {
  constructor() {
    super();
    const { UI_Popup } = LayerManager;
    App.ViewManager.registerAll([[ViewConst.HeroRebornActSelectView, { HeroRebornActSelectView }, UI_Popup]], this);
  }
}

addEventPage(ViewConst.HeroRebornActView, { HeroRebornActView });
