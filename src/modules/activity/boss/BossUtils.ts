import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { addArrival } from '#framework/scene/arrivals.ts';
import { BossConst } from './BossConst.ts';

export const BossUtils = {
  /** Warns the player if the boss is about to come. */
  bossWarnCheck: (): void => App.ControllerManager.applyFunc(ControllerConst.Boss, BossConst.BOSS_WARNING_CHECK),
};

addArrival(BossUtils.bossWarnCheck);
