import { clock } from '#engine/clock.ts';
import type { Lord } from '../../core/Lord.ts';

export interface Appointment {
  readonly at: number;
  readonly run: () => void;
}

/** What will happen in a lord's world. It happens in its order and at its own time, also when he was away meanwhile. */
export class Agenda {
  #waiting: Appointment[] = [];
  #running: Appointment | undefined;
  #alarmAt = 0;

  constructor(private readonly lord: Lord) {}

  /** Seconds like `lord.now`, with their fraction. While something overdue is caught up, its own time. */
  get now(): number {
    return this.#running?.at ?? clock.date() / 1000;
  }

  after(seconds: number, run: () => void): Appointment {
    const appointment = { at: this.now + seconds, run };
    this.#waiting = [...this.#waiting, appointment].sort((a, b) => a.at - b.at);
    this.#setAlarm();
    return appointment;
  }

  /** For what begins again by itself: after a machine's sleep it goes on from the present, not through all those hours. */
  goOn(run: () => void): void {
    this.after(clock.date() / 1000 - this.now, run);
  }

  cancel(appointment: Appointment | undefined): void {
    this.#waiting = this.#waiting.filter((other) => other !== appointment);
  }

  /** Does all that is due; in `lord.asOf` only what was due by then. */
  catchUp(): void {
    if (this.#running) return;
    try {
      for (let [next] = this.#waiting; next && next.at <= this.lord.date / 1000; [next] = this.#waiting) {
        this.#waiting.shift();
        this.#running = next;
        this.lord.asOf(next.at, next.run);
      }
    } finally {
      this.#running = undefined;
    }
    this.#setAlarm();
  }

  #setAlarm(): void {
    const [next, now] = [this.#waiting[0], clock.date() / 1000];
    if (!next || this.#running || (this.#alarmAt > now && this.#alarmAt <= next.at)) return;
    this.#alarmAt = next.at;
    this.lord.at(Math.ceil(next.at * 1000) + 1, () => {
      this.catchUp();
      // For what follows from it elsewhere: levels, tasks, power.
      this.lord.realm.settle(this.lord);
    });
  }
}

/** What the client is told of a time that ends then: whole seconds, and none once it is over. */
export const secondsUntil = (end: number): number => Math.max(0, Math.ceil(end - clock.date() / 1000 - 0.001));
