import type { Sequence } from './Film.ts';

/** What happens on the way: a named moment, the end of a round, the end of the last one. */
export type Tell = (event: 'label' | 'loop' | 'complete', label: string) => void;

/** More than this passes at once only where no frames are drawn. */
const longest = 60_000;

/** Where an animation is in its time. */
export class Playhead {
  sequence: Sequence | undefined;
  time = 0;
  playing = false;
  paused = false;
  /** Rounds that are still due, with the present one. */
  private rounds = 0;

  /** `count`: 0 plays without end, a negative one as often as the animation says itself. */
  play(sequence: Sequence, count: number): void {
    this.sequence = sequence;
    this.time = 0;
    this.rounds = (count < 0 ? Number(!sequence.loop) : count) || Number.POSITIVE_INFINITY;
    this.playing = true;
  }

  /** Goes to the end, without telling of events. */
  skip(): void {
    this.time = this.sequence?.time ?? 0;
    this.playing = false;
  }

  get endless(): boolean {
    return this.rounds === Number.POSITIVE_INFINITY;
  }

  /** The share of the present round that has passed. */
  get progress(): number {
    return this.sequence ? this.time / this.sequence.time : 0;
  }

  /** Milliseconds of its time in which nothing is to be told. */
  get quiet(): number {
    const { sequence, time } = this;
    if (!sequence) return 0;
    let next = sequence.time;
    for (const [, moment] of sequence.labels) if (moment >= time && moment < next) next = moment;
    return next - time;
  }

  /** Moves the film on. Whoever hears of an event may play something else, which then gets the rest of the time. */
  step(milliseconds: number, tell: Tell): void {
    let rest = milliseconds;
    while (this.playing && !this.paused && this.sequence) {
      const { sequence, time: before } = this;
      if (this.endless && rest > longest) rest %= sequence.time;
      const after = Math.min(sequence.time, before + rest);
      this.time = after;
      rest -= after - before;
      for (const [label, moment] of sequence.labels) if (moment >= before && moment < after) tell('label', label);
      // The label may have led to another animation, or to this one from its start.
      if (this.sequence !== sequence || this.time !== after) continue;
      if (after < sequence.time) return;
      this.rounds--;
      this.playing = this.rounds > 0;
      if (this.playing) this.time = 0;
      tell(this.playing ? 'loop' : 'complete', '');
    }
  }
}
