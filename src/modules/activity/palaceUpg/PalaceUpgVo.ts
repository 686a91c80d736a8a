/*
 * Keeps the goals and the palace's level from the server's messages.
 */
import { ActivityVo } from '../activity/ActivityVo.ts';
import { levelGoals } from '../avatarUpgAct/levelGoals.ts';
import type { LevelGoal } from '../avatarUpgAct/messages.ts';
import type { PalaceUpgBody } from './messages.ts';

export class PalaceUpgVo extends ActivityVo {
  /** What was claimed stands last. */
  confs: readonly LevelGoal[] = [];
  palaceLv = 0;

  override updateData(body: PalaceUpgBody): void {
    super.updateData(body);
    this.confs = levelGoals(body.confs ?? this.confs, body.hasGet);
    // `||` keeps the old level for a missing `lv` and also for 0: after level 7, a body with `lv`
    // 0 leaves 7.
    this.palaceLv = body.lv || this.palaceLv;
  }
}
