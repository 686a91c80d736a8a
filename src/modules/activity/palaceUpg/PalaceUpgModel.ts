/*
 * Ties the record of the palace's level rewards to its page, and works out the number for its red
 * dot.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { PalaceUpgVo } from './PalaceUpgVo.ts';

export class PalaceUpgModel extends ActivityBaseModel<PalaceUpgVo> {
  constructor() {
    super(ActivityIds.PALACE_UPG, PalaceUpgVo, ViewConst.PalaceUpg);
  }

  /** Without the daily dot. */
  override getRedNum(): number {
    const { confs = [], palaceLv = 0 } = this.actData ?? {};
    // Several waiting rewards still add just 1. At palace level 5 an unclaimed goal of 4 counts,
    // and one of 6 does not.
    const isWaiting = this.openState && confs.some(({ isGet, t }) => isGet === 0 && palaceLv >= t);
    return this.firstLoginRedNum + Number(isWaiting);
  }
}
