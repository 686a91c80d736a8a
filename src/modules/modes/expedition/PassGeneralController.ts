import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import type { HeroExpEntry } from '../campaign/messages.ts';
import { HeroExpVo } from '../campaign/results/FightResult.ts';
import { PassGeneralConst } from './PassGeneralConst.ts';
import { PassGeneralModel } from './PassGeneralModel.ts';
import { PassGeneralProxy } from './PassGeneralProxy.ts';
import { views } from './views.ts';
import './fightResult.ts';
import './formation.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.PassKillGeneral]: PassGeneralController;
  }
}

/** The expedition: stage after stage, with heroes who keep the wounds of each fight. */
export class PassGeneralController extends BaseController<PassGeneralModel> {
  /** The hero who stands for the stage on its screen. */
  @ofLord accessor enemyHeroId: number | undefined;
  /** The heroes who fought last. */
  @ofLord accessor fakeDataList: readonly HeroExpEntry[] = [];

  constructor() {
    super();
    this.model = new PassGeneralModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new PassGeneralProxy(this);
    this.registerFunc(PassGeneralConst.EXPEDITE_LOAD_REQ, proxy.load);
    this.registerFunc(PassGeneralConst.EXPEDITE_CHALLENGE_REQ, proxy.challenge);
    this.registerFunc(PassGeneralConst.EXPEDITE_REBEGIN_REQ, proxy.rebegin);
    this.registerFunc(PassGeneralConst.EXPEDITE_REPORT_REQ, proxy.loadReports);
    this.registerFunc(PassGeneralConst.EXPEDITE_BUY_REQ, proxy.buy);
    this.registerFunc(PassGeneralConst.EXPEDITE_REFRESH_REQ, proxy.refreshShop);
    this.registerFunc(PassGeneralConst.EXPEDITE_SHARE_REQ, proxy.share);
  }

  setEnemyHeroRandomId(): void {
    const foes = Object.values(this.model.expediteVo?.h ?? {});
    this.enemyHeroId = foes[Math.floor(Math.random() * foes.length)]?.id;
  }

  getCurFakeHeroExpData = (): HeroExpVo[] => this.fakeDataList.map((entry) => new HeroExpVo(entry));
}
