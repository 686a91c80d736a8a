import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { later } from '#framework/later.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BossConst } from './BossConst.ts';

export const BossUtils = {
  /** Warns those who may fight him that the boss is about to come. */
  bossWarnCheck(): void {
    if (AvatarUtil.getIsSysOpen(SystemId.worldBoss, false))
      App.ControllerManager.applyFunc(ControllerConst.Boss, BossConst.BOSS_WARNING_CHECK);
  },
};

later.BossUtils = BossUtils;
