import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import type { BossModel } from './BossModel.ts';

/** Whether an attack can go out. If not, the player is told why. `pause`: milliseconds until the next one of its kind. */
export function checkAttack(boss: BossModel | undefined, pause = 0): boolean {
  const b = boss?.b ?? 0;
  if (b <= 0) say(5917);
  else if (pause > 0) say(10473, DateUtils.formatByType(pause, 1));
  return b > 0 && pause <= 0;
}
