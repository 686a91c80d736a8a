import { Countdown } from '#common/time/Countdown.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import type { BoatRecord, Spot } from './messages.ts';

const secondsLeft = (countdown: Countdown | undefined): number => (countdown?.millisecondsLeft ?? 0) / 1000;

/** How long a crew still has to wait for its rudder and its skills. It outlives the records of its boat, which don't tell. */
export class Rests {
  private turn: Countdown | undefined;
  private skill: Countdown | undefined;

  begin(what: 'turn' | 'skill', seconds: number): void {
    this[what] = new Countdown(seconds);
  }

  left(what: 'turn' | 'skill'): number {
    return secondsLeft(this[what]);
  }
}

/** A boat of the race. */
export class Boat implements Readonly<BoatRecord> {
  tid = 0;
  sid = 0;
  n = '';
  s = 0;
  x = 0;
  y = 0;
  tx = 0;
  ty = 0;
  tcd = 0;
  ag = 0;
  sk = 0;
  fcds: Readonly<Record<number, number>> = {};
  /** When its leg began. */
  private since = 0;
  private effects = new Map<number, Countdown>();

  constructor(
    record: BoatRecord,
    private readonly rests: Rests,
  ) {
    this.update(record);
  }

  update(record: BoatRecord): void {
    assign<Boat>(this, record);
    this.since = clock.now();
    if (record.fcds)
      this.effects = new Map(Object.entries(record.fcds).map(([skill, left]) => [Number(skill), new Countdown(left)]));
  }

  /** Seconds on the present leg. */
  getTime(): number {
    return (clock.now() - this.since) / 1000;
  }

  /** Where the boat is by now: on a straight line, and never beyond its end. */
  get place(): Spot {
    const { x, y, tx, ty, tcd } = this;
    const share = tcd > 0 ? Math.min(1, this.getTime() / tcd) : 1;
    return { x: x + (tx - x) * share, y: y + (ty - y) * share };
  }

  /** Seconds for which a skill still works on it. */
  getSkillTime = (skill: number): number => secondsLeft(this.effects.get(skill));
  /** Skills that work on it, the lowest id first. */
  get activeSkills(): number[] {
    return [...this.effects.keys()].filter((skill) => this.getSkillTime(skill) > 0);
  }

  getTurnCD = (): number => this.rests.left('turn');
  getSkillCD = (): number => this.rests.left('skill');
}
