import { ChallengeConfig } from '../ChallengeConfig.ts';
import type { BloodWarVo } from '../records/BloodWarVo.ts';

/** Stages that this run has cleared, and up to which it can be swept: some before the best one of its chapter. */
export function sweepTarget({ cp, cinfo, pass }: BloodWarVo) {
  const cleared = (ChallengeConfig.getStage(cinfo?.id ?? 0)?.order ?? 1) - 1;
  const best = pass[cp] ?? 0;
  const target = (pass[cp] ?? cleared) - ChallengeConfig.getNumber('sweepNum');
  return { cleared, target, isPossible: cleared < target && best !== 0 && target > 0 };
}
