import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { AvatarUpgActVo } from './AvatarUpgActVo.ts';

export class AvatarUpgActModel extends ActivityBaseModel<AvatarUpgActVo> {
  constructor() {
    super(ActivityIds.AVATAR_UPG, AvatarUpgActVo, ViewConst.AvatarUpgAct);
  }

  /** Without the daily dot, and one for all rewards. */
  override getRedNum(): number {
    const { confs = [], avatarLv = 0 } = this.actData ?? {};
    const waits = this.openState && confs.some(({ isGet, t }) => !isGet && avatarLv >= t);
    return this.firstLoginRedNum + Number(waits);
  }
}
