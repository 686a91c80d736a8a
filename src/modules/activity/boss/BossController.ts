import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { FightResult } from '#modules/modes/campaign/results/FightResult.ts';
import { BossConfig } from './BossConfig.ts';
import { BossConst } from './BossConst.ts';
import { BossModel } from './BossModel.ts';
import { BossProxy } from './BossProxy.ts';
import { views } from './views.ts';
import './fightResult.ts';
import './formation.ts';
import './reportKind.ts';
import './warPlay.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Boss]: BossController;
  }
}

/** One boss for the whole server, who comes again and again. */
export class BossController extends BaseController<BossModel> {
  /** The last attack that was watched: its report leads back to its result. */
  @ofLord private accessor lastFight: FightResult | undefined;

  constructor() {
    super();
    this.model = new BossModel(this);
    App.ViewManager.registerAll(views, this);
    const proxy = new BossProxy(this);
    this.registerFunc(BossConst.BOSS_LOAD_REQ, proxy.load);
    this.registerFunc(BossConst.BOSS_FIGHT_BOSS_REQ, proxy.attack);
    this.registerFunc(BossConst.BOSS_FIGHT_CD_REQ, proxy.attackAtOnce);
    this.registerFunc(BossConst.BOSS_FIGHT_MULTI_REQ, proxy.storm);
    this.registerFunc(BossConst.BOSS_ATKS_AWRD_REQ, proxy.claimForAttacks);
    this.registerFunc(BossConst.BOSS_DMG_AWARD_REQ, proxy.claimForDamage);
    this.registerFunc(BossConst.BOSS_ONEPUNCH_AWRD_REQ, proxy.claimForLastBlow);
    this.registerFunc(BossConst.BOSS_RND_ARRANGE_REQ, proxy.askFighters);
    this.registerFunc(BossConst.BOSS_SKIP_ARRANGE_REQ, proxy.skipArranging);
    this.registerFunc(BossConst.BOSS_WARNING_CHECK, () => this.warn());
  }

  getLastFightData = (): FightResult | undefined => this.lastFight;
  setLastFightData(result: FightResult): void {
    this.lastFight = result;
  }

  /** Warns who may fight the boss, in the last seconds before he comes. The server's own warning may be a few seconds early. */
  warn(margin = 0): void {
    if (!AvatarUtil.getIsSysOpen(SystemId.worldBoss, false)) return;
    const left = this.model.getCdLeft();
    const isTime = left > 0 && Math.floor(left / 1000) < Number(BossConfig.getInitByKey('wran')) + margin;
    if (isTime && !App.ViewManager.isOpen(ViewConst.BossWarn)) App.ViewManager.open(ViewConst.BossWarn);
  }
}
