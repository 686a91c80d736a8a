import { PushUtils } from '#common/notifications/PushUtils.ts';
import { TipsConst } from '#common/notifications/TipsConst.ts';
import { registerClass } from '#engine/classes.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { CityWallConst } from './CityWallConst.ts';
import { CityWallUtil } from './CityWallUtil.ts';
import { CityWallVo } from './CityWallVo.ts';
import type { DefendArmyVo } from './DefendArmyVo.ts';
import type { WallUpdate } from './messages.ts';
import { TrapState } from './TrapMakeQueVo.ts';

const second = 1000;

/** The wall's armies and traps. It tells the server when a batch of traps must be ready. */
export class CityWallModel extends BaseModel {
  private readonly cwvo = new CityWallVo();

  constructor(controller?: BaseController) {
    super(controller);
    const { CityDefendView, TrapMainView, HomeBase, SpeedUp, HomeHead, OverView, EmbattleSingle } = ViewConst;
    this.addListenerView(CityDefendView, TrapMainView, HomeBase, SpeedUp, HomeHead, OverView, EmbattleSingle);
  }

  override takeOver({ cwvo }: this): void {
    if (cwvo.isDefArmyPosChanged()) this.cwvo.tempArmys = cwvo.tempArmys;
  }

  override clear(): void {
    App.TimerManager.remove(this.finish, this);
  }

  refreshDatasByService(update: WallUpdate): void {
    this.cwvo.refreshDatasByService(update);
    if (!this.cwvo.trapMakeQues || !(update.q || update.uq || update.rm)) return;
    this.awaitTraps();
    this.updateTipsPushTrap();
  }

  private awaitTraps(): void {
    App.TimerManager.remove(this.finish, this);
    const left = this.timeOfNextBatch();
    if (left !== undefined) App.TimerManager.doTimer(left, 1, this.finish, this);
  }

  /** Milliseconds until the first of the running batches is ready. */
  private timeOfNextBatch(): number | undefined {
    const making = (this.cwvo.trapMakeQues ?? []).filter(({ stat }) => stat === TrapState.making);
    return making.length > 0 ? Math.min(...making.map((batch) => batch.getMakeCd())) : undefined;
  }

  /** The device tells the player when traps are ready. */
  updateTipsPushTrap(): void {
    const seconds = Math.floor((this.timeOfNextBatch() ?? 0) / 1000);
    if (seconds > 0) PushUtils.setAlarmNotif(TipsConst.trap, seconds);
    else PushUtils.delAlarmNotif(TipsConst.trap);
  }

  /** The server may find it a little too early: it is asked until it tells of the batch. */
  private finish(): void {
    this.controller?.applyFunc(CityWallConst.BUILD_TRAP_PROD_FI_REQ);
    App.TimerManager.doTimer(second, 1, this.finish, this);
  }

  getCwvo(): CityWallVo {
    return this.cwvo;
  }

  /** What the traps add to the power of the city. */
  getTrapStrength(): number {
    const strengthOf = (kind: number) => Number(BuildConfig.trap[CityWallUtil.getMakeTrapId(kind)]?.strength ?? 0);
    return (this.cwvo.traps ?? []).reduce((sum, { k, v }) => sum + Math.round(strengthOf(k) * v), 0);
  }

  getOwnArmy(): DefendArmyVo | undefined {
    const own = modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id;
    return Object.values(this.cwvo.armys).find(({ aid }) => aid === own);
  }

  /** Whether the player has no army of his own on the wall. */
  getMyDefenceIsNull(): boolean {
    return !this.getOwnArmy()?.tsc;
  }
}

registerClass('CityWallModel', CityWallModel);
