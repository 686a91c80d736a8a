import { Countdown } from '#common/time/Countdown.ts';
import type { OwnedPart } from './messages.ts';

/** A portrait, frame or title that the lord owns. */
export class ActorVo {
  readonly id: number;
  /** -1: for ever. */
  ot = -1;
  private end = new Countdown(0);

  constructor(part: OwnedPart) {
    this.id = part.id;
    this.update(part);
  }

  update({ ot }: OwnedPart): void {
    this.ot = ot;
    this.end = new Countdown(Math.max(0, ot));
  }

  /** Seconds. */
  getLeftCd(): number {
    return this.end.left;
  }
}
