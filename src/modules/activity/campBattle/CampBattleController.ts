import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { eventController } from '../activity/eventController.ts';
import { addEventPage } from '../activity/pages.ts';
import { CampBattleConst } from './CampBattleConst.ts';
import { CampBattleModel } from './CampBattleModel.ts';
import { CampBattleProxy } from './CampBattleProxy.ts';
import { CampBattleView } from './CampBattleView.ts';
import './mapObjects.ts';
import { ThreeCountryBossView, ThreeCountryView } from './popups.ts';
import './formation.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.CampBattle]: CampBattleController;
  }
}
declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ThreeCountryView]: ThreeCountryView;
    [ViewConst.ThreeCountryBossView]: ThreeCountryBossView;
  }
}

const views: ViewList = [
  [ViewConst.ThreeCountryView, { ThreeCountryView }, LayerManager.UI_Main],
  [ViewConst.ThreeCountryBossView, { ThreeCountryBossView }, LayerManager.UI_Main],
];

/** Alliances fight for one of three camps. */
export class CampBattleController extends eventController(
  CampBattleModel,
  CampBattleConst,
  CampBattleProxy,
  (event) => ({
    CAMP_BATTLE_REQ: event.join,
    CAMP_TASK_REQ: event.claim,
    CAMP_RANK_REQ: event.look,
    CAMP_SHARE_REQ: event.askLeaders,
    CAMP_RECEIVE_REQ: event.claimPlace,
  }),
) {
  constructor() {
    super();
    App.ViewManager.registerAll(views, this);
  }
}

addEventPage(ViewConst.CampBattleView, { CampBattleView });
