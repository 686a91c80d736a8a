import { clock } from '#engine/clock.ts';
import type { Buff } from './messages.ts';

/** A buff that works now. */
export class BuffVo {
  i = 0;
  /** Seconds that were left when the record came; -1: for good. */
  t = 0;
  private cdTimer = 0;

  constructor(record: Buff) {
    this.update(record);
  }

  update({ i, t }: Buff): void {
    this.i = i;
    this.t = t;
    this.cdTimer = clock.now();
  }

  getId(): number {
    return this.i;
  }

  isForeverBuff(): boolean {
    return this.t === -1;
  }

  /** Milliseconds; 0 for one that works for good. */
  getRemainTime(): number {
    return this.t ? Math.max(0, this.t * 1000 - (clock.now() - this.cdTimer)) : 0;
  }
}
