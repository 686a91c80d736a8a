import { Countdown } from '#common/time/Countdown.ts';
import type { FeatherUpdate } from '../messages.ts';

/** The state of the summons: fragments, and what was used today. */
export class FeatherConfVo {
  fragmentNum = 0;
  /** Appraisals until the next free high summon. */
  buyTimes = 0;
  freeNum = 0;
  lowUseTimes = 0;
  highUseTimes = 0;
  /** The last ones that any reply has told; an appraisal shows those of its own reply. */
  ob: FeatherUpdate['ob'];
  vo: FeatherUpdate['vo'];
  /** Countdown until the next fragment grows; absent while the server has told no time. */
  refill: Countdown | undefined;

  constructor(update: FeatherUpdate) {
    this.updateData(update);
  }

  updateData({ cd, num, idNum, free, num1, num2, ob, vo }: FeatherUpdate): void {
    if (cd) this.refill = new Countdown(cd / 1000);
    this.fragmentNum = num ?? this.fragmentNum;
    this.buyTimes = idNum ?? this.buyTimes;
    this.freeNum = free ?? this.freeNum;
    this.lowUseTimes = num1 ?? this.lowUseTimes;
    this.highUseTimes = num2 ?? this.highUseTimes;
    this.ob = ob ?? this.ob;
    this.vo = vo ?? this.vo;
  }

  getLeftCD(): number | undefined {
    return this.refill?.left;
  }
}
