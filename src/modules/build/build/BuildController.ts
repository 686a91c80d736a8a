import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConst } from './BuildConst.ts';
import { BuildModel } from './BuildModel.ts';
import { BuildProxy } from './BuildProxy.ts';
import { CityTimer } from './CityTimer.ts';
import { HomeMap } from './HomeMap.ts';
import './lordDetails.ts';
import type { BuildVo } from './records/BuildVo.ts';
import type { SpeedType } from './SpeedType.ts';
import './speedUp/hurry.ts';
import './upgrade/conditions.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Build]: BuildController;
  }
}

/** Whether a building is built for the first time or has its next level. */
export type BuildMode = 'create' | 'levelup';

/** The lord's buildings: what is built, raised, rebuilt and torn down, and the screens for it. */
export class BuildController extends BaseController<BuildModel> {
  readonly buildProxy = new BuildProxy(this);
  private readonly home = new HomeMap();

  constructor() {
    super();
    this.model = new BuildModel(this);
    this.bindRequests();
    App.ViewManager.registerAll(views, this);
    this.registerFunc(BuildConst.OPEN_ACTION_BUTTON, this.openActionButton);
    this.registerFunc(BuildConst.CLOSE_ACTION_BUTTON, this.closeActionButton);
    this.registerFunc(BuildConst.REFRESH_ACTION_BUTTON, this.refreshBuildButton);
    new CityTimer(() => this.model).start();
  }

  private bindRequests(): void {
    const { buildProxy: proxy } = this;
    // Without a promise: the start does not wait for the city.
    this.registerFunc(BuildConst.BUILD_LOAD_REQ, () => void proxy.buildLoadReq());
    this.registerFunc(BuildConst.BUILD_BUILDBEGIN_REQ, proxy.buildBeginReq);
    this.registerFunc(BuildConst.BUILD_UPGRADEBEGIN_REQ, (place, kind) => {
      if (!this.model.buildCanUpgrade(place)) return;
      const { model } = this;
      model.switch = 0;
      // Also when no reply comes, or the upgrade's buttons would be dead for good.
      void proxy
        .upgradeBeginReq(place, kind)
        .done()
        .then(() => {
          model.switch = 1;
        });
    });
    this.registerFunc(BuildConst.BUILD_UNBUILD_REQ, proxy.unbuildReq);
    this.registerFunc(BuildConst.BUILD_ACCELERATE_REQ, proxy.accelerateReq);
    this.registerFunc(BuildConst.BUILD_BUYQUEUE_REQ, proxy.buyQueueReq);
    this.registerFunc(BuildConst.BUILD_QUEUEFINISH_REQ, proxy.queueFinishReq);
    this.registerFunc(BuildConst.BUILD_REQUEST_HELP_REQ, proxy.requestHelpReq);
    this.registerFunc(BuildConst.BUILD_SOUL_REQ, proxy.soulReq);
    this.registerFunc(BuildConst.BUILD_BUYSOUL_REQ, proxy.buySoulReq);
    this.registerFunc(BuildConst.BUILD_REFORM_REQ, proxy.reformReq);
    this.registerFunc(BuildConst.BUILD_USE_DEC_REQ, proxy.useDecReq);
    this.registerFunc(BuildConst.BUILD_ACT_USE_DEC_REQ, proxy.actUseDecReq);
    this.registerFunc(BuildConst.BUILD_DEC_DUE_REQ, proxy.decDueReq);
  }

  // ---- the ring of actions on the city's map ----

  openActionButton(building: BuildVo): void {
    this.home.showActions(building);
  }
  closeActionButton(): void {
    this.home.closeActions();
  }
  refreshBuildButton(place: number): void {
    this.home.refreshActions(place);
  }

  // ---- screens ----

  openBuildDetailView(building: BuildVo): void {
    App.ViewManager.open(ViewConst.BuildDetail, building);
    this.hideShowHomeUI(false, building);
  }
  closeBuildDetailView(): void {
    this.hideShowHomeUI(true);
    App.ViewManager.close(ViewConst.BuildDetail);
  }

  openBuildMoreInfoView(building: BuildVo): void {
    App.ViewManager.open(ViewConst.BuildMoreInfo, building);
  }
  closeBuildMoreInfoView(): void {
    App.ViewManager.close(ViewConst.BuildMoreInfo);
  }

  openBuildUpgradeView(building: BuildVo, mode: BuildMode): void {
    App.ViewManager.open(ViewConst.BuildUpgrade, building, mode);
    this.hideShowHomeUI(false, building);
  }
  closeBuildUpgradeView(building?: BuildVo, isAnimated?: boolean): void {
    this.hideShowHomeUI(true, building, isAnimated);
    App.ViewManager.close(ViewConst.BuildUpgrade);
  }

  /** With the record of what runs: a building, a science, or what the caller tells of a product or of traps. */
  openSpeedUpView(running: object, kind: SpeedType): void {
    App.ViewManager.open(ViewConst.SpeedUp, running, kind);
  }
  closeSpeedUpView(): void {
    App.ViewManager.close(ViewConst.SpeedUp);
  }

  /** The city behind a building's screen: false when it opens, true when it closes. */
  hideShowHomeUI(shows: boolean, building?: BuildVo, isAnimated?: boolean): void {
    if (shows) this.home.leave(building, isAnimated);
    else if (building) this.home.approach(building);
  }
  /** Lets go of the city when a building's screen has closed. */
  releaseCity(): void {
    this.home.release();
  }
}
