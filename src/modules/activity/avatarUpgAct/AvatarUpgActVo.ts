import { ItemUtils } from '#common/items/ItemUtils.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { AvatarUpgActBody, LevelGoal } from './messages.ts';

export class AvatarUpgActVo extends ActivityVo {
  /** Those that were claimed last. */
  confs: LevelGoal[] = [];
  /** The lord's level, as the event counts it. */
  avatarLv = 0;

  override updateData(body: AvatarUpgActBody): void {
    super.updateData(body);
    const { confs = this.confs, lv, hasGet } = body;
    this.avatarLv = lv || this.avatarLv;
    const claimed = hasGet?.map(Number);
    this.confs = confs
      .map(
        (goal) => (claimed ? { ...goal, isGet: claimed.includes(Number(goal.t)) ? 1 : 0 } : goal) satisfies LevelGoal,
      )
      .sort((a, b) => a.isGet - b.isGet || a.t - b.t);
    if (body.o) ItemUtils.showItems(body.o);
  }
}
