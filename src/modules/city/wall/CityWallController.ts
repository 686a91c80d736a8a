import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import './building.ts';
import { CityWallConst } from './CityWallConst.ts';
import { CityWallModel } from './CityWallModel.ts';
import { CityWallProxy } from './CityWallProxy.ts';
import './lordDetails.ts';
import { views } from './views.ts';
import './formation.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.CityWall]: CityWallController;
  }
}

/** The city wall: who defends it, and its traps. */
export class CityWallController extends BaseController<CityWallModel> {
  private readonly proxy = new CityWallProxy(this);

  constructor() {
    super();
    this.model = new CityWallModel(this);
    App.ViewManager.registerAll(views, this);
    const { proxy } = this;
    this.registerFunc(CityWallConst.BUILD_LOAD_CASTLE_REQ, proxy.loadCityWall);
    this.registerFunc(CityWallConst.BUILD_DEF_SWITCH_REQ, proxy.defSwitchReq);
    this.registerFunc(CityWallConst.BUILD_TRAP_SWITCH_REQ, proxy.trapSwitchReq);
    this.registerFunc(CityWallConst.BUILD_PRODUCE_TRAP_REQ, proxy.trapMakeReq);
    this.registerFunc(CityWallConst.BUILD_TRAP_GET_REQ, proxy.trapGetReq);
    this.registerFunc(CityWallConst.BUILD_TRAP_PROD_CANCEL_REQ, proxy.trapProdCancelReq);
    this.registerFunc(CityWallConst.BUILD_TRAP_PROD_ACC_REQ, proxy.trapProdSpeedReq);
    this.registerFunc(CityWallConst.BUILD_TRAP_PROD_FI_REQ, proxy.trapCompleteReq);
    this.registerFunc(CityWallConst.BUILD_SET_DEFENDER_REQ, proxy.setDefendReq);
    this.registerFunc(CityWallConst.BUILD_DEF_ORDER_REQ, proxy.defOrderReq);
    this.registerFunc(CityWallConst.BUILD_GARRISON_REPATRIATE_REQ, proxy.garrisonRepatrReq);
    this.registerFunc(CityWallConst.DEFENDARMY_POS_CHANGE, () =>
      App.ViewManager.getOpenView(ViewConst.CityDefendView)?.defendArmyPosChange(),
    );
  }
}
