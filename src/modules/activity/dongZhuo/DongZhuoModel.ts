import { getItemCount } from '#common/items/held.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { HuntModel } from '../hunts/HuntModel.ts';
import { DongZhuoActRes } from './DongZhuoActRes.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';

/** With either item Dong Zhuo can be summoned. */
const summonsOwned = (): number => getItemCount(ItemIds.LOW_CALL) + getItemCount(ItemIds.HIGH_CALL);

export class DongZhuoModel extends HuntModel<DongZhuoActRes> {
  constructor() {
    const { DongZhuoAct, DongZhuoActDongZhuo, DongZhuoActRebel } = ViewConst;
    super(ActivityIds.DONGZHUO, DongZhuoActRes, DongZhuoAct, DongZhuoActDongZhuo, DongZhuoActRebel);
  }

  getWarNum(): number {
    return this.actData?.mn ?? 0;
  }

  /** The lord may not beat him once more in this run. */
  isAtKillLimit(): boolean {
    return (this.actData?.kbn ?? 0) >= Number(DongZhuoConfig.getInitValue('killLimit'));
  }

  /** The hunt runs, and he may beat him once more in it. */
  canBeatHim(): boolean {
    return this.isRunning && !this.isAtKillLimit();
  }

  /** `ofBoss`: for the tab of Dong Zhuo alone. */
  override getRedNum(ofBoss = false): number {
    const ofHim = (this.canBeatHim() ? this.getWarNum() + summonsOwned() : 0) + this.getDayLoginRed();
    if (ofBoss) return this.isAtKillLimit() ? 0 : ofHim;
    return ofHim + this.getRewardNum();
  }
}
