import { registerClass } from '#engine/classes.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addEventPage } from '../activity/pages.ts';
import { CampBattleConst } from './CampBattleConst.ts';
import { CampBattleModel } from './CampBattleModel.ts';
import { CampBattleProxy } from './CampBattleProxy.ts';
import { CampBattleView } from './CampBattleView.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.CampBattle]: CampBattleController;
  }
}

/** Alliances fight for one of three camps. */
export class CampBattleController extends BaseController<CampBattleModel> {
  private readonly proxy = new CampBattleProxy(this);

  constructor() {
    super();
    this.model = new CampBattleModel();
    addEventPage(ViewConst.CampBattleView, { CampBattleView });
    this.registerFunc(CampBattleConst.CAMP_BATTLE_REQ, this.proxy.join);
    this.registerFunc(CampBattleConst.CAMP_TASK_REQ, this.proxy.claim);
    this.registerFunc(CampBattleConst.CAMP_RANK_REQ, this.proxy.look);
    this.registerFunc(CampBattleConst.CAMP_SHARE_REQ, this.proxy.askLeaders);
    this.registerFunc(CampBattleConst.CAMP_RECEIVE_REQ, this.proxy.claimPlace);
  }
}

registerClass('CampBattleController', CampBattleController);
