import { ActivityVo } from '../activity/ActivityVo.ts';
import { levelGoals } from './levelGoals.ts';
import type { AvatarUpgActBody, LevelGoal } from './messages.ts';

export class AvatarUpgActVo extends ActivityVo {
  /** What was claimed stands last. */
  confs: LevelGoal[] = [];
  /** The lord's level, as the event counts it. */
  avatarLv = 0;

  override updateData(body: AvatarUpgActBody): void {
    super.updateData(body);
    const { confs = this.confs, lv, hasGet } = body;
    this.avatarLv = lv || this.avatarLv;
    this.confs = levelGoals(confs, hasGet);
  }
}
