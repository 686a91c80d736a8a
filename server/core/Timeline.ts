import { type Cancel, clock } from '#engine/clock.ts';
import type { Lord } from './Lord.ts';
import type { Realm } from './Realm.ts';

/** Milliseconds. While somebody plays, the machine is seen awake each second: after a longer silence it has slept. */
const sleep = 65_000;
/** A timer that is set for more than 24 days rings at once. */
const longest = 2 ** 31 - 1;

/**
 * Lets time pass for all lords of a realm, whether they are there or away. Each second in which something of anybody ends comes in
 * its order, and so does each midnight: for all that happens then it is that second, however late the machine comes to it.
 */
export class Timeline {
  readonly #realm: Realm;
  /** The second up to which all have lived. */
  #reached = Math.floor(clock.date() / 1000);
  /** When the machine was last seen awake, in milliseconds. */
  #awake = clock.date();
  #isPassing = false;
  #alarm: { readonly at: number; readonly cancel: Cancel } | undefined;
  #watch: Cancel | undefined;

  constructor(realm: Realm) {
    this.#realm = realm;
  }

  /** When the machine was last awake, in milliseconds: now, unless it has just woken and nobody has noticed yet. */
  get lastAwake(): number {
    return this.#hasSlept ? this.#awake : clock.date();
  }

  get #hasSlept(): boolean {
    return clock.date() - this.#awake > sleep;
  }

  /** Makes up for all that has ended since the last call, whoever comes first. */
  pass(): void {
    const date = clock.date();
    const now = Math.floor(date / 1000);
    if (this.#isPassing) return;
    // A machine's clock may also be put back.
    if (now <= this.#reached) {
      this.#reached = now;
      return;
    }
    const hasSlept = this.#hasSlept;
    const sleepers = hasSlept ? this.#players() : [];
    const wakings = sleepers.map((lord) => lord.sleepSince(this.#awake));
    // Its timers have slept, too.
    if (hasSlept) this.#drop();
    this.#awake = date;
    this.#isPassing = true;
    let next = this.#next(this.#reached);
    for (; next <= now; next = this.#next(next)) clock.asOf(1000 * next, () => this.#realm.live(next));
    // The last hours of his sleep are an absence, too.
    this.#realm.update(sleepers);
    this.#isPassing = false;
    this.#reached = now;
    for (const wake of wakings) wake();
    this.awaitNext();
  }

  /** Nobody need play for what ends next. Who does is settled anyway, by his requests and each minute. */
  awaitNext(): void {
    if (this.#isPassing) return;
    const second = this.#next(this.#reached, ({ send }) => !send);
    if (!this.#alarm || this.#alarm.at > second) this.#await(second);
  }

  #await(second: number): void {
    this.#drop();
    const cancel = clock.afterIfUp(Math.min(1000 * second - clock.date(), longest), () => {
      this.#alarm = undefined;
      // It may ring a little early, or just after somebody else has come to this second.
      if (clock.date() >= 1000 * second) this.pass();
      this.awaitNext();
    });
    this.#alarm = { at: second, cancel };
  }

  /** Somebody plays: from now on it shows when the machine sleeps. */
  watch(): void {
    this.#watch ??= clock.every(1000, () => {
      if (this.#hasSlept) this.pass();
      this.#awake = clock.date();
      if (this.#players().length > 0) return;
      this.#watch?.();
      this.#watch = undefined;
    });
  }

  #drop(): void {
    this.#alarm?.cancel();
    this.#alarm = undefined;
  }

  #players(): Lord[] {
    return [...this.#realm.lords.values()].filter(({ send }) => send);
  }

  #next(after: number, concerns = (_lord: Lord) => true): number {
    const lords = [...this.#realm.lords.values()].filter(concerns);
    return Math.min(this.#realm.nextSharedEnd(after), ...lords.map((lord) => this.#realm.nextEnd(lord, after)));
  }
}
