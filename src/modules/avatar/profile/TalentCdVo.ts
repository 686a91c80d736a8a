import { Countdown } from '#common/time/Countdown.ts';
import type { TalentRest } from './messages.ts';

/** How long a talent skill still works, and still rests. */
export class TalentCdVo {
  private effect = new Countdown(0);
  private rest = new Countdown(0);

  constructor(
    public talentId: number,
    value: TalentRest,
  ) {
    this.update(talentId, value);
  }

  update(talentId: number, { e, r }: TalentRest): void {
    this.talentId = talentId;
    this.effect = new Countdown(e);
    this.rest = new Countdown(r);
  }

  getEffectTime(): number {
    return this.effect.left;
  }

  getRemainTime(): number {
    return this.rest.left;
  }
}
